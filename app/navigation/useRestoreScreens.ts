import type {
  NavigationContainerRefWithCurrent,
  NavigationState,
  PartialState,
} from '@react-navigation/native';
import { useEffect, useRef } from 'react';

import { EditorNavigatorNodes, RootNavigatorNodes, SquadNavigatorNodes } from '../core/navigation/routes';
import { rootStore } from '../core/rootStore';

type State = NavigationState | PartialState<NavigationState>;

const { Editor, NewPost, PlayerEditor } = EditorNavigatorNodes;
const { PlayersList, CardQuiz, QuizStore } = SquadNavigatorNodes;
const workbenches = new Set<string>([Editor, NewPost, PlayerEditor]);
// Nobody waits any more for what a picker hands back, and a quiz would begin anew, for another entry.
const passing = new Set<string>([PlayersList, CardQuiz, QuizStore, ...Object.values(EditorNavigatorNodes)]);

const comesBack = ({ name }: { name: string }) => workbenches.has(name) || !passing.has(name);

/** The open screens without what belongs to the navigators that held them. */
function screensOf({ index = 0, routes }: State): PartialState<NavigationState> {
  const kept = routes.filter(comesBack);
  return {
    index: Math.min(index, kept.length - 1),
    routes: kept.map(({ name, params, state }) =>
      // A navigator's own parameters name the screen that it was opened with, and would lead back there.
      state ? { name, state: screensOf(state) } : { name, params },
    ),
  };
}

/**
 * Whoever is led from the tabs to the sign-up forms finds the screens again that he has left, above all the post for
 * which he signs up. Answers a function to call with each change of the open screens.
 */
export function useRestoreScreens(
  container: NavigationContainerRefWithCurrent<ReactNavigation.RootParamList>,
  signedIn: boolean,
): () => void {
  const latest = useRef<{ state: State; uid: string }>(undefined);
  const left = useRef<typeof latest.current>(undefined);

  useEffect(() => {
    if (!signedIn) {
      // After a sign-out, or when another user has signed in in another tab, nobody comes back.
      const { authorized, safeUid } = rootStore.auth;
      left.current = authorized && latest.current?.uid === safeUid ? latest.current : undefined;
    } else if (left.current) {
      container.resetRoot(screensOf(left.current.state));
      left.current = undefined;
    }
  }, [container, signedIn]);

  return () => {
    const state = container.getRootState() as State | undefined;
    if (state?.routes.some(({ name }) => name === RootNavigatorNodes.Domain))
      latest.current = { state, uid: rootStore.auth.safeUid };
  };
}
