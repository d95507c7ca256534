import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';

import { showAuthError } from '../authErrors';

/**
 * Runs the requests of an account screen. Each button ignores further presses while its request runs.
 * After a success, `pending` stays true until the next screen opens.
 */
export function useAccountRequest({ startsPending = false } = {}) {
  const navigation = useNavigation();
  const [pending, setPending] = useState(startsPending);
  // Not in the state: two quick presses both come before the next render.
  const [requests] = useState(() => new Map<string, 'running' | 'done'>());

  // The user may come back to this screen, and must not find the old spinner.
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
    showFailure: (failure: unknown) => void = showAuthError,
  ): Promise<void> {
    if (requests.has(button)) return;
    requests.set(button, 'running');
    setPending(true);
    try {
      await request();
      if (navigation.isFocused()) return void requests.set(button, 'done');
    } catch (failure) {
      showFailure(failure);
    }
    requests.delete(button);
    setPending(requests.size > 0);
  }

  return { pending, run };
}
