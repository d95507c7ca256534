import { locale } from './locale';
import type { LanguageTag } from './tables';

const noBreakSpace = '\u00A0';

/** What stands between thousands. English writes a fraction with a point, all others with a comma. */
const groupMarks: Record<LanguageTag, string> = {
  en: ',',
  ru: noBreakSpace,
  it: '.',
  pl: noBreakSpace,
  pt: '.',
  de: '.',
  fr: noBreakSpace,
  es: '.',
  nl: '.',
};

type Amount = number | null | undefined;

/** All digits of a whole number: "1,250,000". */
export function writeNumber(value: Amount, language = locale): string {
  return String(Math.round(value || 0)).replace(/\B(?=(\d{3})+$)/g, groupMarks[language]);
}

/** A count or a price in a few characters: "950", "1.5K", "16K", "1.25M". */
export function shortNumber(value: Amount, language = locale): string {
  const shorten = (unit: number, decimals: number, sign: string) => {
    const text = ((value ?? 0) / unit).toFixed(decimals).replace(/\.0+$/, '');
    return (language === 'en' ? text : text.replace('.', ',')) + sign;
  };
  if (!value || value <= 1000) return writeNumber(value, language);
  if (value > 1_000_000) return shorten(1_000_000, 2, 'M');
  return shorten(1000, value > 10_000 ? 0 : 1, 'K');
}

/** Which of a noun's forms stands beside a short number: that for one is the first, that for many the last. */
export function pluralForm(count: number, language = locale): number {
  if (language !== 'ru' && language !== 'pl')
    return count === 1 || (count === 0 && language === 'fr') ? 0 : 1;
  // Shown in thousands, it goes with the word for those.
  if (count > 1000) return 2;
  const [digit, two] = [count % 10, count % 100];
  if (count === 1 || (language === 'ru' && digit === 1 && two !== 11)) return 0;
  return digit >= 2 && digit <= 4 && (two < 12 || two > 14) ? 1 : 2;
}
