import { codeOf } from '../core/errors/reasonOf';
import { newUuid } from '../platform/device/uuid';
import { fingerprint } from '../platform/fingerprint';

/** A version that the user has sent. */
interface Submission {
  /** `<id of the Sendable>/<fingerprint of the content>` */
  key: string;
  content: string;
}

/** A text or post that the user may change and send again. The server accepts one submission of it. */
export interface Sendable {
  id: string;
  submissions: Submission[];
}

export const newSendable = (): Sendable => ({ id: newUuid(), submissions: [] });

/** Records a submission and returns its idempotency key. The same content always has the same key. */
export function idempotencyKeyOf(sendable: Sendable, content: string): string {
  const key = `${sendable.id}/${fingerprint(content)}`;
  if (!sendable.submissions.some((submission) => submission.key === key))
    sendable.submissions = [...sendable.submissions, { key, content }];
  return key;
}

export const sendableIdOf = (idempotencyKey: string): string => idempotencyKey.split('/')[0]!;

/** The server has an earlier submission. Its response was lost. */
export const isAlreadyAccepted = (failure: unknown) =>
  ['already-accepted', 'ALREADY_ACCEPTED'].includes(codeOf(failure) ?? '');
