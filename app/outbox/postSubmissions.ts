import { playerNodeId } from '../api/cacheIds';
import { hasTexts, isListOf, StoredValue } from '../core/storage';
import type { WrittenPost } from '../feed/create/PostDraft';
import { sessionUserId } from '../platform/backend/signIn/session';
import { withoutFolder } from '../platform/files/storedNames';
import { idempotencyKeyOf, newSendable, type Sendable, sendableIdOf } from './idempotencyKeys';

interface SubmittedPost extends Sendable {
  /** The id of the user who has sent it. */
  owner: string;
  /** Shared by all drafts of one post: the user may leave the screen and come back. */
  draftId: string;
  /** The version that the server has accepted. */
  accepted?: string;
  /** When it was first sent. */
  sentAt: number;
}

const stored = new StoredValue<SubmittedPost[]>(
  'postSubmissions',
  () => [],
  isListOf(hasTexts('owner', 'draftId', 'id')),
);
const ownerNow = () => sessionUserId() ?? '';
const MAX_STORED = 20;
const HOUR_MS = 60 * 60 * 1000;

const store = (sent: SubmittedPost): void =>
  stored.update((all) =>
    [sent, ...all.filter(({ draftId }) => draftId !== sent.draftId)].slice(0, MAX_STORED),
  );

/** Returns the content of a post as a text that can be stored and compared. */
export function versionOf(written: Partial<WrittenPost>, picture: string): string {
  const { text, originalQuality, selectedImages, selectedPlayers = [] } = written;
  const players = selectedPlayers.map(({ id, season }) => playerNodeId(id, season));
  return withoutFolder(JSON.stringify({ text, originalQuality, selectedImages, players, picture }));
}

/** The submissions of the latest posts. */
export const postSubmissions = {
  forget: (owner: string): void => stored.update((all) => all.filter((sent) => sent.owner !== owner)),

  /**
   * Call it when the user opens the screen for a post. If the server has accepted the previous one, this is a
   * new post. If there was no response, it is the same post while its text is still in the field, or else for
   * an hour.
   */
  beginAgain(draftId: string, text: string): void {
    const isSamePost = ({ accepted, sentAt }: SubmittedPost) =>
      accepted === undefined && (text !== '' || sentAt > Date.now() - HOUR_MS);
    stored.update((all) => all.filter((each) => each.draftId !== draftId || isSamePost(each)));
  },

  /** The server accepts only one version of a post. If it is changed after that, it is a new post. */
  keyFor(draftId: string, version: string): string {
    const previous = stored.get().find((each) => each.draftId === draftId);
    const isNewPost = !previous || (previous.accepted !== undefined && previous.accepted !== version);
    const post = isNewPost ? { owner: ownerNow(), draftId, sentAt: Date.now(), ...newSendable() } : previous;
    const key = idempotencyKeyOf(post, version);
    store(post);
    return key;
  },

  isAccepted: (version: string): boolean => stored.get().some(({ accepted }) => accepted === version),

  /** Records the accepted submission and returns its version, or undefined if that was known already. */
  markAccepted(key: string): string | undefined {
    const post = stored.get().find(({ id }) => id === sendableIdOf(key));
    if (!post || post.accepted !== undefined) return undefined;
    // On a full device the submissions were not stored, so they are gone after a restart.
    const accepted = post.submissions.find((submission) => submission.key === key)?.content ?? '{}';
    store({ ...post, accepted });
    return accepted;
  },
};
