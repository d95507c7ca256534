import { codeOf } from '../core/errors/reasonOf';
import { newUuid } from '../platform/device/uuid';
import { fingerprint } from '../platform/fingerprint';

/** One version of a thing, as its user has sent it. */
interface Submission {
  /** Begins with the id of the thing. */
  key: string;
  content: string;
}

/** What a user sends once, in whichever version gets through: of all its submissions the server makes one. */
export interface Sendable {
  id: string;
  submissions: Submission[];
}

export const newSendable = (): Sendable => ({ id: newUuid(), submissions: [] });

/**
 * Notes a submission, and answers its key: the same whenever the same is sent, also by a copy of the thing that was kept before
 * this submission.
 */
export function idempotencyKeyOf(thing: Sendable, content: string): string {
  const key = `${thing.id}/${fingerprint(content)}`;
  if (!thing.submissions.some((submission) => submission.key === key))
    thing.submissions = [...thing.submissions, { key, content }];
  return key;
}

/** Refused because an earlier submission has got through, whose answer was lost. */
export const isAlreadyAccepted = (failure: unknown) =>
  ['already-accepted', 'ALREADY_ACCEPTED'].includes(codeOf(failure) ?? '');
