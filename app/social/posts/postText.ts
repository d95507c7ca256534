/** The server uses this limit too. */
export const MaxPostLength = 3000;
/** The maximum length of a comment or chat message. */
export const RegularUserPostLength = 280;

/** What the user is typing at the end of a text. */
export const TextMode = { None: 0, Tag: 1, Profile: 2 } as const;
export type TextMode = (typeof TextMode)[keyof typeof TextMode];

/**
 * Part of a regular expression: the text from a "#" or "@" to the next separator. It excludes closing
 * brackets and quotation marks at the end.
 */
export const TOKEN_PATTERN = '[^#@ \\n.,?!:;]*[^#@ \\n.,?!:;)\\]}"”»]';

/** Part of a Unicode regular expression: a character of a name after its first. */
export const NAME_PATTERN = '[\\p{L}\\p{M}\\p{N}_]';

const nameAtStart = new RegExp(`^.${NAME_PATTERN}*`, 'u');

/** Returns the user name in a mention. Its text may continue after the name, as in "@ben's". */
export const mentionedName = (mention: string) => nameAtStart.exec(mention)?.[0] ?? '';

const tokensAfter = (marker: string, text: string) =>
  (text.match(new RegExp(marker + TOKEN_PATTERN, 'g')) ?? []).map((token) => token.slice(1));

export function parseText(text: string): { tags: string[]; mentionedUsers: string[] } {
  return { tags: tokensAfter('#', text), mentionedUsers: tokensAfter('@', text) };
}

export function textMode(text: string): { mode: TextMode; query: string } {
  const [, marker, query = ''] = /([#@])([^#@ \n]*)$/.exec(text) ?? [];
  if (marker === '#') return { mode: TextMode.Tag, query };
  return { mode: query ? TextMode.Profile : TextMode.None, query };
}

function complete(text: string, marker: string, word: string): string {
  const at = text.lastIndexOf(marker);
  return at < 0 ? text : `${text.slice(0, at + 1)}${word} `;
}

export const addTag = (text: string, tag: { text: string }) => complete(text, '#', tag.text);

export const addMentioned = (text: string, user: { username: string }) => complete(text, '@', user.username);

export const removeConsecutiveNewlines = (text: string) => text.replace(/\n{3,}/g, '\n\n');
