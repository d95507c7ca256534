import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useRef } from 'react';

import { navigate } from '../core/navigation/navigate';
import { ProfileNavigatorNodes } from '../core/navigation/routes';
import { useHasFocus } from '../core/navigation/useHasFocus';
import type { Scroller } from '../platform/scrolling/scrollIntoView';
import type { CopilotScreen } from './CopilotScreen';
import { TourStoreContext } from './TourProvider';
import type { TourOffer } from './TourStore';

/** Shows a screen's tour as soon as it is ready. Pass undefined while the tour must wait. */
export function useAutoStartCopilot(tour: CopilotScreen | undefined): void {
  useOffer(tour);
}

/** The same for controls that may need scrolling. Keep the scroll view in state: `ref={setScrollView}`. */
export function useAutoStartCopilotInScrollView(
  tour: CopilotScreen | undefined,
  scrollView: Scroller | null | undefined,
): void {
  useOffer(scrollView ? tour : undefined, scrollView ?? undefined);
}

function useOffer(tour: CopilotScreen | undefined, scrollView?: Scroller): void {
  const store = use(TourStoreContext);
  const navigation = use(NavigationContext);
  const hasFocus = useHasFocus();
  const offer = useRef<TourOffer>(undefined);

  useEffect(() => {
    if (!tour || !hasFocus) return;
    tour.setOnTutorialCallback((type) => {
      if (navigation) navigate(navigation, ProfileNavigatorNodes.Tutorials, { type });
    });
    offer.current = { ...offer.current, tour, scrollView };
    const withdraw = store.offer(offer.current);
    return () => {
      withdraw();
      tour.setOnTutorialCallback(undefined);
    };
  }, [store, navigation, hasFocus, tour, scrollView]);
}
