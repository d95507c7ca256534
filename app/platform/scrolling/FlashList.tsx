// oxlint-disable-next-line no-restricted-imports -- all others import it from here
export { FlashList } from '@shopify/flash-list';
