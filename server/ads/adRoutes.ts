import { Hono } from 'hono';
import { z } from 'zod';

import type { HouseAd } from '../../app/platform/backend/protocol.ts';
import { serveCall } from '../base/requestBody.ts';
import { originOf } from '../base/urls.ts';
import { type AdKey, adKeys, adPicture, pictureSizes } from '../pictures/pictureUrls.ts';

const REST_SECONDS = 10 * 60;

const campaigns: Record<AdKey, Pick<HouseAd, 'title' | 'tagline' | 'action' | 'page'>> = {
  cards: {
    title: 'Put yourself on a card',
    tagline: 'Your face, your stats, any design you like.',
    action: 'See how it works',
    page: 'own_card',
  },
  packs: {
    title: 'Who is in your next pack?',
    tagline: 'Open packs, collect cards and climb the ranks.',
    action: 'Learn about packs',
    page: 'user_cards',
  },
  fantasy: {
    title: 'Beat the market',
    tagline: 'One budget, eleven places, new prices every day.',
    action: 'Read the rules',
    page: 'fantasy_squad',
  },
  quiz: {
    title: 'Think you know your cards?',
    tagline: 'Name the player before the clock runs out.',
    action: 'Get further in the quiz',
    page: 'coins',
  },
};

/** Kovira's ads for its own features. */
export function adRoutes(servesAds: () => boolean): Hono {
  const routes = new Hono();
  serveCall(routes, '/ads/stock', z.object({}), (_, request) => {
    const origin = originOf(request);
    const ads = adKeys.map((key) => ({
      ...campaigns[key],
      pictures: { wide: origin + adPicture(key, 'wide'), tall: origin + adPicture(key, 'tall') },
      aspectRatio: pictureSizes.wideAd.width / pictureSizes.wideAd.height,
    }));
    return { ads: servesAds() ? ads : [], restSeconds: REST_SECONDS };
  });
  return routes;
}
