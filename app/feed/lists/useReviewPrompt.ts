import { reaction } from 'mobx';
import { useEffect } from 'react';

import { logShowReview } from '../../core/analytics';
import { logCatch } from '../../core/errors/logError';
import { navigate, type Navigation } from '../../core/navigation/navigate';
import { RootNavigatorNodes } from '../../core/navigation/routes';
import { rootStore } from '../../core/rootStore';
import { appInfo } from '../../platform/device/appInfo';
import { requestReview } from '../../platform/otherApps/storeReview';

function askForReview(navigation: Navigation): void {
  if (appInfo.system !== 'android') return navigate(navigation, RootNavigatorNodes.Feedback);
  requestReview().catch(logCatch('Store review'));
  logShowReview();
  rootStore.profile.reviewRequested();
}

/** Asks for a review of the app once the user has created enough with it. */
export function useReviewPrompt(navigation: Navigation): void {
  useEffect(
    () =>
      reaction(
        () => rootStore.profile.showStoreReview,
        (isDue) => isDue && askForReview(navigation),
        { fireImmediately: true, delay: 500 },
      ),
    [navigation],
  );
}
