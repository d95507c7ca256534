import { sessionUserId } from '../../platform/backend/session';
import { newUuid } from '../../platform/device/uuid';

/** The server takes the text of one key once, however often it is sent. A changed text is another, with its own key. */
export interface Writing {
  text: string;
  key: string;
  /** Whom a comment answers. */
  target?: ReplyTarget;
}

export interface ReplyTarget {
  username: string;
  /** The root under which the reply will hang. An answer to the post itself has none. */
  parentId?: string;
}

export const newWriting = (text = ''): Writing => ({ text, key: newUuid() });

const kept = new Map<string, Writing>();
const placeOf = (about: string, author = sessionUserId()) => `${author} ${about}`;

/**
 * What a user has written and the server didn't get. The field may be gone by then, or hold another text: so each waits
 * until its author writes about the same thing again.
 */
export const unsentTexts = {
  keep(about: string, writing: Writing): void {
    if (writing.text.trim() !== '') kept.set(placeOf(about), writing);
  },

  /** The same for one of several: what waits already stays before it. */
  keepToo(about: string, writing: Writing): void {
    const before = unsentTexts.take(about);
    const both = before.text !== '' && writing.text.trim() !== '';
    if (both) unsentTexts.keep(about, newWriting(`${before.text}\n${writing.text}`));
    else unsentTexts.keep(about, before.text ? before : writing);
  },

  take(about: string): Writing {
    const writing = kept.get(placeOf(about)) ?? newWriting();
    kept.delete(placeOf(about));
    return writing;
  },

  /** To be told of each text that has arrived: it may be one that had failed, or hold one. */
  arrived(about: string, text: string): void {
    if (text.includes(kept.get(placeOf(about))?.text ?? '')) kept.delete(placeOf(about));
  },

  /** For a guest who has signed in to an account of his own. */
  takeOverFrom(guestId: string): void {
    const theirs = placeOf('', guestId);
    for (const [place, writing] of kept)
      if (place.startsWith(theirs)) unsentTexts.keep(place.slice(theirs.length), writing);
  },
};
