import { logShare } from '../core/analytics';
import { tr } from '../i18n/tr';
import { links } from '../platform/backend/links';
import { urls } from '../platform/backend/urls';

export interface ShareItem {
  previewUrl: string;
  /** The URL that the short link redirects to. */
  url: string;
  socialTitle: string;
  campaign: string;
}

function longLink(query: Record<string, string>): string {
  const pairs = Object.entries(query).map(([key, value]) => `${key}=${value}`);
  return `${urls.website}?${pairs.join('&')}`;
}

export const playerShareItem = (previewUrl: string, playerId: string, season: string): ShareItem => ({
  previewUrl,
  url: longLink({ playerId, season }),
  socialTitle: tr('common.sharePlayerSocial'),
  campaign: 'SharePlayer',
});

export const squadShareItem = (previewUrl: string, squadId: string): ShareItem => ({
  previewUrl,
  url: longLink({ squadId }),
  socialTitle: tr('common.shareSquadSocial'),
  campaign: 'ShareSquad',
});

export const postShareItem = (previewUrl: string, postId: string): ShareItem => ({
  previewUrl,
  url: longLink({ postId }),
  socialTitle: tr('common.sharePostSocial'),
  campaign: 'SharePost',
});

/** Returns the short link. */
export function buildLink({ previewUrl, url, socialTitle, campaign }: ShareItem): Promise<string> {
  logShare(campaign);
  const description = tr('common.shareDescriptionSocial');
  return links.shorten({ link: url, title: socialTitle, description, imageUrl: previewUrl, campaign });
}
