import { english } from './en/english';
import type { LanguageTag } from './languageTags';
import { pluralForm } from './numbers';
import type { Table } from './tables';

export type Placeholders = Record<string, string | number | null | undefined>;

/** "%{count}" becomes the value, "%{count|life|lives}" the plural form for it. */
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

/** `language` is the language of the table. It decides the plural form. */
export function lookUp(
  table: Table,
  key: string,
  values: Placeholders = {},
  language: LanguageTag = 'en',
): string {
  const text = textAt(table, key);
  if (text !== undefined) return fillIn(text, values, language);
  // During development, a new text is missing in the other languages.
  const englishText = textAt(english, key);
  if (englishText !== undefined) return fillIn(englishText, values, 'en');
  // The server has more `auth/` error codes than there are texts, and a code tells the user nothing.
  return key.startsWith('auth/') ? lookUp(table, 'errors.tryAgain') : key;
}
