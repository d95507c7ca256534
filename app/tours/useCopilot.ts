import { NavigationContext } from '@react-navigation/native';
import { use, useCallback, useEffect, useMemo, useRef, useSyncExternalStore } from 'react';

import { flashBar } from '../core/errors/flashBar';
import { navigate } from '../core/navigation/navigate';
import { ProfileNavigatorNodes } from '../core/navigation/routes';
import { smoothTimer } from '../core/timers';
import type { Scroller } from '../platform/scrolling/scrollIntoView';
import type { CopilotScreen } from './CopilotScreen';
import { TourStoreContext } from './TourProvider';
import { TOUR_DELAY } from './TourStore';

/** Unlike the navigator's own hook, this one also works outside a navigator, as in the gallery. */
function useHasFocus(): boolean {
  const navigation = use(NavigationContext);
  const subscribe = useCallback(
    (redraw: () => void) => {
      const ends = [navigation?.addListener('focus', redraw), navigation?.addListener('blur', redraw)];
      return () => ends.forEach((end) => end?.());
    },
    [navigation],
  );
  return useSyncExternalStore(subscribe, () => navigation?.isFocused() ?? true);
}

/** A tour is ready while its screen has the focus and shows the control of the first unseen step. */
export function useReadyCopilot(screen: CopilotScreen | undefined) {
  const store = use(TourStoreContext);
  const hasFocus = useHasFocus();
  /** Where the user has waved a run away. It stays away for as long as the screen is mounted. */
  const dismissedAt = useRef<string>(undefined);
  const first = useSyncExternalStore(store.subscribe, () =>
    screen && hasFocus ? store.startingPoint(screen) : undefined,
  );

  // A link or a notification can open another screen in the middle of a run.
  useEffect(() => store.update(), [store, hasFocus]);

  return useMemo(
    () => ({
      isReady: first !== undefined,
      start(scrollView?: Scroller) {
        if (first === dismissedAt.current) return;
        store.start(first, { scrollView, onDismiss: () => void (dismissedAt.current = first) });
      },
      continueCopilot: () => store.resume(),
    }),
    [store, first],
  );
}

/** Starts a screen's tour when it is ready. Hand in no tour for as long as it has to wait for something else. */
export function useAutoStartCopilot(screen: CopilotScreen | undefined): void {
  useAutoStart(screen, undefined);
}

/** The same for controls that may lie below the fold. Keep the scroll view in state: `ref={setScrollView}`. */
export function useAutoStartCopilotInScrollView(
  screen: CopilotScreen | undefined,
  scrollView: Scroller | null | undefined,
): void {
  useAutoStart(scrollView ? screen : undefined, scrollView ?? undefined);
}

function useAutoStart(screen: CopilotScreen | undefined, scrollView: Scroller | undefined): void {
  const navigation = use(NavigationContext);
  const { isReady, start, continueCopilot } = useReadyCopilot(screen);
  const leftForTutorial = useRef(false);
  // A tour would lie over the message for as long as it is there.
  const hasMessage = useSyncExternalStore(flashBar.subscribe, () => flashBar.current() !== undefined);

  useEffect(() => {
    if (!screen || !isReady) return;
    screen.setOnTutorialCallback((type) => {
      leftForTutorial.current = true;
      if (navigation) navigate(navigation, ProfileNavigatorNodes.Tutorials, { type });
    });
    return () => screen.setOnTutorialCallback(undefined);
  }, [screen, isReady, navigation]);

  useEffect(() => {
    if (!screen || !isReady || hasMessage) return;
    const timer = smoothTimer(() => {
      if (leftForTutorial.current) continueCopilot();
      else start(scrollView);
      leftForTutorial.current = false;
    }, TOUR_DELAY);
    return () => clearTimeout(timer);
  }, [screen, isReady, hasMessage, start, continueCopilot, scrollView]);
}
