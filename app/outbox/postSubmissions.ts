import { hasTexts, isListOf, StoredValue } from '../core/storage';
import { sessionUserId } from '../platform/backend/session';
import { idempotencyKeyOf, newSendable, type Sendable } from './idempotencyKeys';

interface SubmittedPost extends Sendable {
  /** The user who has sent it. */
  owner: string;
  /** Who leaves a post on its way and begins it again has another draft of the same one. */
  draftId: string;
  /** The version that is out. */
  made?: string;
  /** When it was first sent. */
  at: number;
}

const latest = new StoredValue<SubmittedPost[]>(
  'postSubmissions',
  () => [],
  isListOf(hasTexts('owner', 'draftId', 'id')),
);
const ownerNow = () => sessionUserId() ?? '';
const MAX_STORED = 20;
const HOUR_MS = 60 * 60 * 1000;

const keep = (sent: SubmittedPost): void =>
  latest.update((all) =>
    [sent, ...all.filter(({ draftId }) => draftId !== sent.draftId)].slice(0, MAX_STORED),
  );

/** What was sent of the latest posts. */
export const postSubmissions = {
  forget: (owner: string): void => latest.update((all) => all.filter((sent) => sent.owner !== owner)),

  /**
   * Whoever begins a post again means another one if the first is out. If the app has ended before its answer, the text
   * that is still there tells that it is missed. Without one only the time does.
   */
  beginAgain(draftId: string, text: string): void {
    const isMissed = ({ made, at }: SubmittedPost) =>
      made === undefined && (text !== '' || at > Date.now() - HOUR_MS);
    latest.update((all) => all.filter((each) => each.draftId !== draftId || isMissed(each)));
  },

  /** Of all versions with keys from here the server makes one. What is changed after that is another post. */
  keyFor(draftId: string, version: string): string {
    const before = latest.get().find((each) => each.draftId === draftId);
    const isOut = before?.made !== undefined && before.made !== version;
    const sent = before && !isOut ? before : { owner: ownerNow(), draftId, at: Date.now(), ...newSendable() };
    const key = idempotencyKeyOf(sent, version);
    keep(sent);
    return key;
  },

  /** Notes which submission has got through, and answers its version, unless that was known. */
  noteMade(key: string): string | undefined {
    const sent = latest.get().find(({ id }) => key.startsWith(id));
    if (!sent || sent.made !== undefined) return undefined;
    // Of a full device no submission is there any more after a restart.
    const made = sent.submissions.find((submission) => submission.key === key)?.content ?? '{}';
    keep({ ...sent, made });
    return made;
  },
};
