import type { LanguageTag } from './languageTags';

type Amount = number | null | undefined;

/** A price with all digits: "1,250,000". It has commas in every language. */
export function priceFormat(price: Amount): string {
  return price ? String(price).replace(/\B(?=(\d{3})+(?!\d))/g, ',') : '0';
}

/** A short price: "950", "1.5K", "16K", "1.25M". */
export function formatPrice(price: Amount): string {
  if (!price) return '0';
  if (price > 1_000_000) return `${(price / 1_000_000).toFixed(2).replace('.00', '')}M`;
  if (price > 10_000) return `${Math.round(price / 1000)}K`;
  if (price > 1000) return `${(price / 1000).toFixed(1).replace('.0', '')}K`;
  return String(price);
}

/** The index of the plural form for a count. The form for 1 comes first, the one for many last. */
export function pluralForm(count: number, language: LanguageTag): number {
  if (language !== 'ru' && language !== 'pl')
    return count === 1 || (count === 0 && language === 'fr') ? 0 : 1;
  const [digit, two] = [count % 10, count % 100];
  if (count === 1 || (language === 'ru' && digit === 1 && two !== 11)) return 0;
  return digit >= 2 && digit <= 4 && (two < 12 || two > 14) ? 1 : 2;
}
