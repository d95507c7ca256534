// @vitest-environment happy-dom
import { useEffect } from 'react';
import { expect, test, vi } from 'vitest';

import { draw } from '../ui/testDrawing';
import { useRestoreScreens } from './useRestoreScreens';

// The same user stays authorized throughout, so the hook takes the change of `signedIn` for a
// visit to the sign-up forms, not for a sign-out, and keeps the screens.
vi.mock('../core/rootStore', () => ({ rootStore: { auth: { safeUid: 'guest', authorized: true } } }));

const stack = (...routes: object[]) => ({ index: routes.length - 1, routes });

test('after signing up or in, the user is back at the same screens, except for pickers and quizzes', () => {
  const comments = { name: 'playerComments', params: { player: { id: '7' } } };
  // The inner stack of `domain` has 4 routes and index 3. Without `cardQuiz` and `playersList` 2
  // are left, so the index becomes min(3, 1) = 1, which is `playerComments`.
  const open = stack(
    {
      name: 'domain',
      params: { screen: 'squad' },
      state: stack({ name: 'squad' }, { name: 'cardQuiz' }, { name: 'playersList' }, comments),
    },
    {
      name: 'contentEditor',
      state: stack({ name: 'editor' }, { name: 'cardEditor' }, { name: 'assetsGroup' }),
    },
  );
  const resetRoot = vi.fn();
  const container = { getRootState: () => open, resetRoot } as never;
  function App({ signedIn }: { signedIn: boolean }) {
    const saveScreens = useRestoreScreens(container, signedIn);
    // Stands in for `onStateChange` and runs after each render. The hook's own effect was declared
    // earlier and runs first, so at the change to signed out it reads the state saved by the
    // render before.
    useEffect(saveScreens);
    return null;
  }
  const { rerender } = draw(<App signedIn />);
  rerender(<App signedIn={false} />);
  rerender(<App signedIn />);
  // One call, because the first render has nothing to restore. `domain` loses its parameters since
  // it has a nested state, while `playerComments` has none and keeps them.
  expect(resetRoot.mock.calls).toEqual([
    [
      stack(
        { name: 'domain', state: stack({ name: 'squad' }, comments) },
        { name: 'contentEditor', state: stack({ name: 'editor' }) },
      ),
    ],
  ]);
});
