import type { TaggedText } from '../../feed/tagsAndMentions.ts';

export type Words = Record<string, string | number | undefined>;

/** Fills a text's {placeholders} and finds its tags and mentions, as the app does before sending. */
export function worded(template: string, words: Words = {}): TaggedText {
  const text = template.replaceAll(/\{(\w+)\}/g, (_, name: string) => String(words[name]));
  return {
    text,
    tags: text.match(/(?<=#)\w+/g),
    mentionedUsers: text.match(/(?<=@)\w+/g),
  };
}
