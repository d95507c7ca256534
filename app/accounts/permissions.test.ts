import { expect, test, vi } from 'vitest';

import { tr } from '../i18n/tr';
import { dialogs } from '../platform/dialogs/dialogs';
import type { UserType } from './accountRules';
import { type ActionKind, checkPermission } from './permissions';

/** Tries the action, and presses the second button of any prompt. */
function attempt(kind: ActionKind, userType: UserType, username?: string) {
  const happened: (string | undefined)[] = [];
  const note = (what: string) => () => void happened.push(what);
  vi.spyOn(dialogs, 'alert').mockImplementation((_, message, buttons) => {
    happened.push(message);
    buttons?.[1]?.onPress?.();
  });
  checkPermission(kind, userType, note('action'), note('sign up'), note('resend'), note('cancel'), {
    username,
  });
  return happened;
}

const runs = ['action'];
const verify = [tr('verification.verifyMessage'), 'resend'];
const join = [tr('verification.loginMessage'), 'sign up'];
const joinForLike = (username: string) => [tr('verification.joinKovira', { username }), 'sign up'];

test.each<[ActionKind[], string[], string[]]>([
  [['post', 'upload', 'fantasySquad', 'message', 'comment'], verify, join],
  [['template', 'profile'], runs, join],
  [['like', 'likeSquad'], verify, joinForLike('Anna')],
  [['unheardOf' as ActionKind], [], []],
])('%j', (kinds, unverified, anon) => {
  for (const kind of kinds) {
    const outcomes = (['regular', 'unverified', 'anon'] as const).map((type) => attempt(kind, type, 'Anna'));
    expect(outcomes).toEqual([runs, unverified, anon]);
  }
});

test('a like without an author leaves the name empty', () => {
  expect(attempt('likeSquad', 'anon')).toEqual(joinForLike(''));
});
