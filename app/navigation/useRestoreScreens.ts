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
const editors = new Set<string>([Editor, NewPost, PlayerEditor]);
// A picker has nobody left to return its choice to, and a quiz would start again and cost another entry.
const temporary = new Set<string>([PlayersList, CardQuiz, QuizStore, ...Object.values(EditorNavigatorNodes)]);

const isRestored = ({ name }: { name: string }) => editors.has(name) || !temporary.has(name);

/** The open screens, without the state of their old navigators. */
function screensOf({ index = 0, routes }: State): PartialState<NavigationState> {
  const restored = routes.filter(isRestored);
  return {
    index: Math.min(index, restored.length - 1),
    routes: restored.map(({ name, params, state }) =>
      // Without the navigator's parameters: they name the screen that it first opened with.
      state ? { name, state: screensOf(state) } : { name, params },
    ),
  };
}

/**
 * Reopens the user's screens after the sign-up forms, such as the post they wanted to like. Returns a handler
 * for `onStateChange`.
 */
export function useRestoreScreens(
  container: NavigationContainerRefWithCurrent<ReactNavigation.RootParamList>,
  signedIn: boolean,
): () => void {
  const latest = useRef<{ state: State; uid: string }>(undefined);
  const left = useRef<typeof latest.current>(undefined);

  useEffect(() => {
    if (!signedIn) {
      // Not after a sign-out, or if another user has signed in in another browser tab.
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
