import { codeOf } from '../core/errors/reasonOf';
import { newUuid } from '../platform/device/uuid';
import { fingerprint } from '../platform/fingerprint';

/** One version of a thing, as its user has sent it. */
interface Press {
  /** Begins with the id of the thing. */
  key: string;
  content: string;
}

/** What a user sends once, in whichever version gets through: of all its presses the server makes one. */
export interface Sendable {
  id: string;
  presses: Press[];
}

export const newSendable = (): Sendable => ({ id: newUuid(), presses: [] });

/**
 * Notes a press, and answers its key: the same whenever the same is sent, also by a copy of the thing that was kept before
 * this press.
 */
export function keyOfPress(thing: Sendable, content: string): string {
  const key = `${thing.id}/${fingerprint(content)}`;
  if (!thing.presses.some((press) => press.key === key)) thing.presses = [...thing.presses, { key, content }];
  return key;
}

/** Refused because an earlier press has got through, whose answer was lost. */
export const isMadeBefore = (failure: unknown) =>
  ['made-before', 'MADE_BEFORE'].includes(codeOf(failure) ?? '');
