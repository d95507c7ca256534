import { isLocalFileUrl } from '../core/media/localFiles';
import { RemoteImage } from '../core/media/RemoteImage';
import { tinyCardIcon } from '../core/media/tinyCardIcon';
import { factsOf, gameSeasonOf } from '../game/tables';
import { urls } from '../platform/backend/urls';
import type { CardPlayer, CardVersion } from './cardRecords';

type Id = CardPlayer['club'];

const stored = (path: string) => new RemoteImage(`${urls.pictures}/${path}.png`);

// The key of a user's design contains the name that they typed, which may include "#" and "?".
const cardArt = (key: string, season: string, size: string) =>
  stored(`cards/${season}/${size}/${encodeURIComponent(key)}`);

export const cardIcon = (key: string, season = '23') => cardArt(key, season, 'regular');

export const smallCardIcon = (key: string, season: string) => cardArt(key, season, 'small');

export function regularCardImageSource(
  { image, season }: Pick<CardVersion, 'image' | 'season'>,
  small = false,
) {
  if (isLocalFileUrl(image)) return { uri: image };
  return (small ? smallCardIcon : cardIcon)(image, season).imageSource;
}

/** The art of a short card, or of a regular one in either size. */
export const versionArt = (version: CardVersion, { short = false, small = false }) =>
  short ? tinyCardIcon(version.image, version.season).imageSource : regularCardImageSource(version, small);

/** A custom card with its own picture stores the picture's URL in place of the id. */
function badge(folder: string, id: Id): RemoteImage {
  const text = String(id ?? '');
  if (text === '') return new RemoteImage(text);
  return RemoteImage.isRemoteImageSource(text) ? new RemoteImage(text) : stored(`${folder}/${text}`);
}

export function remoteNationsIcon(nation: Id, season: string): RemoteImage {
  const hasOwnFlags = season === gameSeasonOf(season) && factsOf(season).classic;
  return badge(`nations/${hasOwnFlags ? season : '24/hd'}`, nation);
}

export const remoteLeaguesIcon = (league: Id, season: string) => badge(`leagues/${season}`, league);

export const remoteClubsIcon = (club: Id, season: string) => badge(`clubs/${season}`, club);

export const remotePackIcon = (image: string, season = '23') => stored(`packs/${season}/${image}`);

export const remoteChemistryIcon = (style: string) => stored(`assets/chemistry/regular/${style}`);

/** The face of a short card: its thumbnail, or the full picture with `full`. If one is missing, the other. */
export function shortCardFace({ avatar, thumbAvatar }: CardPlayer, full = false): string {
  return (full ? avatar || thumbAvatar : thumbAvatar || avatar) ?? '';
}
