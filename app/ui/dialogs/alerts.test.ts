/*
 * Checks the alert helpers without showing a dialog. A spy replaces `dialogs.alert`, and the tests
 * compare the arguments that reach it, after translation. The share options are tested with a fake
 * action sheet instead.
 */
import { expect, it, vi } from 'vitest';

import { dialogs } from '../../platform/dialogs/dialogs';
import { confirmAlert, confirmDeletion, localizedAlert, showShareOptions } from './alerts';

/**
 * The spy is shared by the tests and not reset, so they look at the last call only.
 */
const alert = vi.spyOn(dialogs, 'alert').mockImplementation(() => {});
const onPress = () => {};

// Without a message, the question moves into the body and the title is empty. With one, the
// question is the title.
it.each([
  [confirmAlert, undefined, undefined, '', 'Sell it?'],
  [confirmDeletion, 'destructive', 'For good.', 'Sell it?', 'For good.'],
])('asks for confirmation: %o', (ask, style, message, title, body) => {
  ask('Sell it?', 'Sell', onPress, message);
  const buttons = [
    { text: 'Sell', style, onPress },
    { text: 'Cancel', style: 'cancel' },
  ];
  expect(alert).toHaveBeenLastCalledWith(title, body, buttons, { cancelable: false });
});

it('looks up all texts of an alert', () => {
  const buttons = [{ text: 'common.ok', style: 'destructive', onPress }] as const;
  localizedAlert(undefined, 'verification.joinKovira', buttons, { cancelable: true }, { username: 'rui' });
  expect(alert).toHaveBeenLastCalledWith(
    '',
    expect.stringContaining('let rui know'),
    [{ ...buttons[0], text: 'OK' }],
    { cancelable: true },
  );
});

// The fake sheet chooses by position: Share is 0, Post is 1, and Cancel is 2, which must call
// neither callback.
it.each([
  ['Share', ['share']],
  ['Post', ['post']],
  ['Cancel', []],
])('follows the share option %s', (option, expected) => {
  const calls: string[] = [];
  showShareOptions(
    ({ options }, choose) => choose(options.indexOf(option)),
    () => calls.push('share'),
    () => calls.push('post'),
  );
  expect(calls).toEqual(expected);
});
