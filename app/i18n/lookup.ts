import { english } from './en/english';
import type { LanguageTag } from './languageTags';
import { pluralForm } from './numbers';
import type { Table } from './tables';

export type Placeholders = Record<string, string | number | null | undefined>;

/** "%{count}" becomes the value, "%{count|life|lives}" the form of the word that goes with it. */
export const placeholderPattern = /%\{([A-Za-z]+)(?:\|([^}]*))?\}/g;

function textAt(table: Table, key: string): string | undefined {
  let node: Table[string] = table;
  for (const name of key.split('.')) {
    if (typeof node !== 'object') return undefined;
    node = node[name];
  }
  return typeof node === 'string' ? node : undefined;
}

const fillIn = (text: string, values: Placeholders, language: LanguageTag) =>
  text.replace(placeholderPattern, (_, name: string, forms?: string) =>
    forms === undefined
      ? String(values[name] ?? '')
      : forms.split('|')[pluralForm(Number(values[name]), language)]!,
  );

/** `language` is the table's: it decides which form goes with a count. */
export function lookUp(
  table: Table,
  key: string,
  values: Placeholders = {},
  language: LanguageTag = 'en',
): string {
  const text = textAt(table, key);
  if (text !== undefined) return fillIn(text, values, language);
  // While a new text is being written, the other languages lack it.
  const englishText = textAt(english, key);
  if (englishText !== undefined) return fillIn(englishText, values, 'en');
  // The account server knows more error codes than we have texts, and a code means nothing to the user.
  return key.startsWith('auth/') ? lookUp(table, 'errors.tryAgain') : key;
}
