export const MaxPostLength = 3000;
/** The longest comment and chat message. */
export const RegularUserPostLength = 280;

/** What is being typed at the end of a text. */
export const TextMode = { None: 0, Tag: 1, Profile: 2 } as const;
export type TextMode = (typeof TextMode)[keyof typeof TextMode];

/**
 * What follows a "#" or an "@" up to the next separator, as a piece of a regular expression. What closes brackets or
 * quotation marks around it is no part of it.
 */
export const TOKEN_PATTERN = '[^#@ \\n.,?!:;]*[^#@ \\n.,?!:;)\\]}"”»]';

/** What a name holds behind its first character, as a piece of a Unicode regular expression. */
export const NAME_PATTERN = '[\\p{L}\\p{M}\\p{N}_]';

const nameAtStart = new RegExp(`^.${NAME_PATTERN}*`, 'u');

/** Whom a mention means: its text may go on behind the name, as in "@ben's". */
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
