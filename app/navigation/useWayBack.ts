import type {
  NavigationContainerRefWithCurrent,
  NavigationState,
  PartialState,
} from '@react-navigation/native';
import { useEffect, useRef } from 'react';

import { RootNavigatorNodes } from '../core/navigation/routes';
import { rootStore } from '../core/rootStore';

type State = NavigationState | PartialState<NavigationState>;

/** The open screens without what belongs to the navigators that held them. */
const screensOf = ({ index, routes }: State): PartialState<NavigationState> => ({
  index,
  routes: routes.map(({ name, params, state }) => ({ name, params, state: state && screensOf(state) })),
});

/**
 * Whoever is led from the tabs to the sign-up forms finds the screens again that he has left, above all the post for
 * which he signs up. Answers a function to call with each change of the open screens.
 */
export function useWayBack(
  container: NavigationContainerRefWithCurrent<ReactNavigation.RootParamList>,
  signedIn: boolean,
): () => void {
  const latest = useRef<{ state: State; uid: string | undefined }>(undefined);
  const left = useRef<State>(undefined);

  useEffect(() => {
    if (!signedIn) {
      // After a sign-out, or when another user has signed in in another tab, nobody comes back.
      const { authorized, uid } = rootStore.auth;
      left.current = authorized && latest.current?.uid === uid ? latest.current?.state : undefined;
    } else if (left.current) {
      container.resetRoot(screensOf(left.current));
      left.current = undefined;
    }
  }, [container, signedIn]);

  return () => {
    const state = container.getRootState() as State | undefined;
    if (state?.routes.some(({ name }) => name === RootNavigatorNodes.Domain))
      latest.current = { state, uid: rootStore.auth.uid };
  };
}
