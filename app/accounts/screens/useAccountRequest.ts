import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';

import { showAuthError } from '../authErrors';

/**
 * Runs the requests of an account screen. A button whose request is under way ignores a second press.
 * After a success the screen is about to be left, so it stays pending until then.
 */
export function useAccountRequest({ startsPending = false } = {}) {
  const navigation = useNavigation();
  const [pending, setPending] = useState(startsPending);
  // Not state: two quick presses both come before the next drawing.
  const [requests] = useState(() => new Map<string, 'running' | 'done'>());

  // The user may come back to a screen that he left with its spinner turning.
  useEffect(
    () =>
      navigation.addListener('blur', () => {
        for (const [button, state] of requests) if (state === 'done') requests.delete(button);
        setPending(requests.size > 0);
      }),
    [navigation, requests],
  );

  async function run(
    button: string,
    request: () => Promise<unknown>,
    tellFailure: (failure: unknown) => void = showAuthError,
  ): Promise<void> {
    if (requests.has(button)) return;
    requests.set(button, 'running');
    setPending(true);
    try {
      await request();
      if (navigation.isFocused()) return void requests.set(button, 'done');
    } catch (failure) {
      tellFailure(failure);
    }
    requests.delete(button);
    setPending(requests.size > 0);
  }

  return { pending, run };
}
