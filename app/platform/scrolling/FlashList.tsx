// oxlint-disable-next-line no-restricted-imports -- this is what everyone else uses
export { FlashList } from '@shopify/flash-list';
