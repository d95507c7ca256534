import { NAME_PATTERN, TOKEN_PATTERN } from './postText';

/** Where two rules match at the same place, the earlier one wins. */
const rules = [
  { kind: 'url', pattern: '\\b(?:https?://|www\\.)\\S*[^\\s.,?!:;)]' },
  { kind: 'hashtag', pattern: `#${TOKEN_PATTERN}` },
  { kind: 'name', pattern: '@@@[^ \\n]+?(?=, @@@| |\\n|$)' },
  { kind: 'mention', pattern: `@${NAME_PATTERN}+` },
] as const;

type LinkKind = (typeof rules)[number]['kind'];

export interface TextPiece {
  kind: LinkKind | 'plain';
  text: string;
}

const anyLink = new RegExp(rules.map(({ pattern }) => `(${pattern})`).join('|'), 'giu');

/** Splits a text into its links and the text between them. */
export function splitIntoLinks(text: string): TextPiece[] {
  const pieces: TextPiece[] = [];
  let end = 0;
  for (const match of text.matchAll(anyLink)) {
    if (match.index > end) pieces.push({ kind: 'plain', text: text.slice(end, match.index) });
    pieces.push({ kind: rules.find((_, index) => match[index + 1] !== undefined)!.kind, text: match[0] });
    end = match.index + match[0].length;
  }
  if (end < text.length) pieces.push({ kind: 'plain', text: text.slice(end) });
  return pieces;
}
