import type { Achievement } from '../../api/generated/userFragments';
import { RemoteImage } from '../../core/media/RemoteImage';
import { defaultRank, LAST_TOP_RANK, rankTitle, wlRankBronze } from '../../social/people/ranks';
import { monthRankImage, trophyImage, weekRankImage } from '../../social/people/trophies';
import type { PictureSource } from '../../ui';

/** An achievement of a user, or one that can be chosen. */
export type AchievementRecord = Pick<Achievement, 'id' | 'type' | 'description'> &
  Partial<Pick<Achievement, 'rank' | 'division' | 'image'>> & { created?: { formatted: string } };

export const AchievementListItem_HEIGHT = 100;
const defaultDivision = 10;

const countDown = (from: number, to: number) =>
  Array.from({ length: from - to + 1 }, (_, step) => from - step);

export const ranksList = (type: string): AchievementRecord[] =>
  countDown(wlRankBronze, LAST_TOP_RANK).map((rank) => ({ id: String(rank), type, description: '', rank }));

export const divisionsList = (): AchievementRecord[] =>
  countDown(defaultDivision, 1).map((division) => ({
    id: String(division),
    type: 'rivals',
    description: '',
    division,
  }));

const rankings = new Map([
  ['kovira', ' (Kovira rank)'],
  ['squad', ' (Squad rank)'],
]);

export function achievementTitle({ type, description, rank, created }: AchievementRecord): string {
  const title = type === 'wl' || type === 'sb' ? rankTitle(rank ?? defaultRank) : description;
  return created ? title + (rankings.get(description) ?? '') : title;
}

const awardPictures = new Map([
  ['weekUser', weekRankImage],
  ['monthUser', monthRankImage],
  ['dayPost', trophyImage],
  ['weekPost', trophyImage],
  ['monthPost', trophyImage],
]);

/** Returns a picture, or the rank whose badge is shown. */
export function achievementPicture(item: AchievementRecord): { source: PictureSource } | { rank: number } {
  const source = item.image ? new RemoteImage(item.image).imageSource : awardPictures.get(item.type)?.(item);
  if (source) return { source };
  return { rank: item.type === 'wl' ? (item.rank ?? defaultRank) : defaultRank };
}
