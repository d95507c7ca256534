import { english } from './en/english';
import type { Table } from './tables';

export type Placeholders = Record<string, string | number | null | undefined>;

export const placeholderPattern = /%\{([A-Za-z]+)\}/g;

function textAt(table: Table, key: string): string | undefined {
  let node: Table[string] = table;
  for (const name of key.split('.')) {
    if (typeof node !== 'object') return undefined;
    node = node[name];
  }
  return typeof node === 'string' ? node : undefined;
}

const fillIn = (text: string, values: Placeholders) =>
  text.replace(placeholderPattern, (_, name: string) => String(values[name] ?? ''));

export function lookUp(table: Table, key: string, values: Placeholders = {}): string {
  // While a new text is being written, the other languages lack it.
  const text = textAt(table, key) ?? textAt(english, key);
  // The account server knows more error codes than we have texts, and a code means nothing to the user.
  if (text === undefined) return key.startsWith('auth/') ? lookUp(table, 'errors.tryAgain') : key;
  return fillIn(text, values);
}
