import { sessionUserId } from '../../platform/backend/session';

const texts = new Map<string, string>();
const keyOf = (about: string) => `${sessionUserId()} ${about}`;

/**
 * What a user has written and the server didn't get. The field may be gone by then, or hold another text: so each waits
 * until its author writes about the same thing again.
 */
export const unsentTexts = {
  keep: (about: string, text: string): void => void texts.set(keyOf(about), text),

  take(about: string): string {
    const text = texts.get(keyOf(about)) ?? '';
    texts.delete(keyOf(about));
    return text;
  },

  /** To be told of each text that has arrived: it may be one that had failed, or hold one. */
  arrived(about: string, text: string): void {
    if (text.includes(texts.get(keyOf(about)) ?? '')) texts.delete(keyOf(about));
  },
};
