import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';

import { adsBridge } from '../../app/ads/adsBridge';
import { FeedAdItem } from '../../app/ads/FeedAdItem';
import { FeedsAdStore } from '../../app/ads/FeedsAdStore';
import { Button, ProductPage } from '../../app/ui';
import { Frame, Story } from '../Story';

const UNIT = 'gallery';

export const AdsPage = observer(function AdsPage() {
  const [feed] = useState(() => new FeedsAdStore('TagFeed', { showAd: true }));
  const [loaded, setLoaded] = useState(false);
  useEffect(() => {
    adsBridge.loadInterstitialAd(UNIT);
    return adsBridge.addLoadedInterstitialAd(UNIT, () => setLoaded(true)).remove;
  }, []);

  function show() {
    setLoaded(false);
    adsBridge.showInterstitialAd(UNIT, 'Gallery', () => adsBridge.loadInterstitialAd(UNIT));
  }

  const [first] = feed.cache.items;
  return (
    <>
      <Story title="Ads">
        <Button status="basic" disabled={!loaded} onPress={show}>
          Show the full-screen ad
        </Button>
      </Story>
      {first && <FeedAdItem item={first} />}
      <Story title="ProductPage">
        <Frame height={320}>
          <ProductPage page="tutorial" title="Guide" />
        </Frame>
      </Story>
    </>
  );
});
