import { Image } from 'react-native';

import { serverCall } from '../backend/serverCall';
import { showScreenDialog } from '../dialogs/drawnDialogs';
import { whenIdle } from '../scrolling/whenIdle';
import { HouseAds } from './HouseAds';

const loadScreen = () => import('./FullScreenAd');

/** The ads network that the app uses. */
export const adNetwork = new HouseAds({
  fetchStock: () => serverCall('/ads/stock', {}),
  // Also loads the ad's screen. If that loaded later, the user could start something that the ad would cover.
  fetchPicture: (url) => whenIdle().then(() => Promise.all([Image.prefetch(url), loadScreen()])),
  async present(ad, onShown) {
    const { FullScreenAd } = await loadScreen();
    await showScreenDialog<void>((close) => <FullScreenAd ad={ad} onShow={onShown} onClose={close} />);
  },
});
