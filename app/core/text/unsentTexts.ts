import { sessionUserId } from '../../platform/backend/session';
import { tr } from '../../i18n/tr';
import { Listeners } from '../../platform/Listeners';
import { newUuid } from '../../platform/device/uuid';
import { showSuccess } from '../errors/flashMessages';

/** The server takes the text of one key once, however often it is sent. A changed text is another, with its own key. */
export interface Writing {
  text: string;
  key: string;
  author: string | undefined;
  /** Whom a comment answers. */
  target?: ReplyTarget;
}

export interface ReplyTarget {
  username: string;
  /** The root under which the reply will hang. An answer to the post itself has none. */
  parentId?: string;
}

/** For the change that sends it. */
export const sendingContext = (writing: Writing) => ({
  key: writing.key,
  onLateAnswer() {
    showSuccess(tr('common.wellDone'), writing.text);
    unsentTexts.arrivedLate(writing);
  },
});

export const newWriting = (text = ''): Writing => ({ text, key: newUuid(), author: sessionUserId() });

/** The keys of texts that had come back to their authors, and turned out to have arrived. */
export const lateArrivals = new Listeners<string>();

const kept = new Map<string, Writing>();
const placeOf = (about: string, author: string | undefined) => `${author} ${about}`;

/**
 * What a user has written and the server didn't get. The field may be gone by then, or hold another text: so each waits
 * until its author writes about the same thing again.
 */
export const unsentTexts = {
  keep(about: string, writing: Writing): void {
    if (writing.text.trim() !== '') kept.set(placeOf(about, writing.author), writing);
  },

  /** The same for one of several: what waits already stays before it. */
  keepToo(about: string, writing: Writing): void {
    const { author, text } = writing;
    const before = kept.get(placeOf(about, author));
    if (!before) unsentTexts.keep(about, writing);
    else if (text.trim() !== '')
      unsentTexts.keep(about, { ...newWriting(`${before.text}\n${text}`), author });
  },

  take(about: string): Writing {
    const place = placeOf(about, sessionUserId());
    const writing = kept.get(place) ?? newWriting();
    kept.delete(place);
    return writing;
  },

  /** To be told of each text that has arrived: it may be one that had failed, or hold one. */
  arrived(about: string, text: string): void {
    const place = placeOf(about, sessionUserId());
    if (text.includes(kept.get(place)?.text ?? '')) kept.delete(place);
  },

  arrivedLate({ key }: Writing): void {
    for (const [place, writing] of kept) if (writing.key === key) kept.delete(place);
    lateArrivals.emit(key);
  },

  /** For a guest who has signed in to an account of his own. */
  takeOverFrom(guestId: string): void {
    const theirs = placeOf('', guestId);
    for (const [place, writing] of kept)
      if (place.startsWith(theirs))
        unsentTexts.keep(place.slice(theirs.length), { ...writing, author: sessionUserId() });
  },
};
