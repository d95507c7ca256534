import { sessionUserId } from '../../platform/backend/session';
import { tr } from '../../i18n/tr';
import { Listeners, type Unsubscribe } from '../../platform/Listeners';
import { newUuid } from '../../platform/device/uuid';
import { showSuccess } from '../errors/flashMessages';
import { hasTexts, isListOf, StoredValue } from '../storage';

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

/** Called before the texts are stored. Whoever holds one that is not sent yet puts it aside then. */
export const textKeepers = new Listeners();

/** What the last run has left, by place. */
const stored = new StoredValue<[string, Writing][]>(
  'unsentTexts',
  () => [],
  isListOf((entry) => Array.isArray(entry) && hasTexts('text', 'key')(entry[1])),
);

let kept: Map<string, Writing> | undefined;
const texts = () => (kept ??= new Map(stored.get()));
const placeOf = (about: string, author: string | undefined) => `${author} ${about}`;

/**
 * What a user has written and the server didn't get. The field may be gone by then, or hold another text: so each waits
 * until its author writes about the same thing again.
 */
export const unsentTexts = {
  keep(about: string, writing: Writing): void {
    if (writing.text.trim() !== '') texts().set(placeOf(about, writing.author), writing);
  },

  /** The same for one of several: what waits already stays before it. */
  keepToo(about: string, writing: Writing): void {
    const { author, text } = writing;
    const before = texts().get(placeOf(about, author));
    if (!before) unsentTexts.keep(about, writing);
    else if (text.trim() !== '')
      unsentTexts.keep(about, { ...newWriting(`${before.text}\n${text}`), author });
  },

  take(about: string): Writing {
    const place = placeOf(about, sessionUserId());
    const writing = texts().get(place) ?? newWriting();
    texts().delete(place);
    return writing;
  },

  /** For a field: puts its text aside when it goes. */
  keepAtEnd(keep: () => void): Unsubscribe {
    const stop = textKeepers.add(keep);
    return () => {
      stop();
      keep();
    };
  },

  /** Answers whether the text on its way has arrived. */
  async arrives(about: string, writing: Writing, sending: Promise<boolean>): Promise<boolean> {
    const stop = textKeepers.add(() => unsentTexts.keepToo(about, writing));
    const hasArrived = await sending.finally(stop);
    if (hasArrived) unsentTexts.arrived(about, writing.text);
    return hasArrived;
  },

  /** The system may end the app now. Then the next run goes on with a copy of all that is not sent yet. */
  store(): void {
    const before = new Map(texts());
    textKeepers.emit();
    stored.set([...texts()].filter(([, { author }]) => author === sessionUserId()));
    kept = before;
  },

  /** To be told of each text that has arrived: it may be one that had failed, or hold one. */
  arrived(about: string, text: string): void {
    const place = placeOf(about, sessionUserId());
    if (text.includes(texts().get(place)?.text ?? '')) texts().delete(place);
  },

  arrivedLate({ key }: Writing): void {
    for (const [place, writing] of texts()) if (writing.key === key) texts().delete(place);
    lateArrivals.emit(key);
  },

  /** For a guest who has signed in to an account of his own. */
  takeOverFrom(guestId: string): void {
    const theirs = placeOf('', guestId);
    for (const [place, writing] of texts())
      if (place.startsWith(theirs))
        unsentTexts.keep(place.slice(theirs.length), { ...writing, author: sessionUserId() });
  },
};
