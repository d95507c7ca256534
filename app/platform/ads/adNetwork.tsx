import { Image } from 'react-native';

import { serverCall } from '../backend/serverCall';
import { dialogRequests } from '../dialogs/dialogRequests';
import { picturesAtRest } from '../pictures/picturesAtRest';
import { HouseAds } from './HouseAds';

/** Where the app's ads come from. */
export const adNetwork = new HouseAds({
  fetchStock: () => serverCall('/ads/stock', {}),
  fetchPicture: (address) => picturesAtRest().then(() => Image.prefetch(address)),
  async present(ad, onShown) {
    const { FullScreenAd } = await import('./FullScreenAd');
    await new Promise<void>((onClosed) =>
      dialogRequests.open<void>(
        (close) => ({ kind: 'screen', screen: <FullScreenAd ad={ad} onShow={onShown} onClose={close} /> }),
        onClosed,
      ),
    );
  },
});
