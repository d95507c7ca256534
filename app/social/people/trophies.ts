/*
 * Turns a user's awards into pictures, worn badges and messages. Awards with a place get their
 * metal from `placeOf`, which the wreath, the medal and the label share, so these can't disagree.
 * Awards for posts depend on their type, and `bestPostPeriods` gives both their order and the word
 * in their message.
 */
import goldWreath from '../../assets/images/source/rewards/Award4.png';
import silverWreath from '../../assets/images/source/rewards/Award5.png';
import bronzeWreath from '../../assets/images/source/rewards/Award6.png';
import bronzeMedal from '../../assets/images/source/rewards/BronzeMedal.png';
import goldMedal from '../../assets/images/source/rewards/GoldMedal.png';
import silverMedal from '../../assets/images/source/rewards/SilverMedal.png';
import trophyCup from '../../assets/images/source/rewards/TrophyCup.png';
import trophyStar from '../../assets/images/source/rewards/TrophyStar.png';
import { showInfo } from '../../core/errors/flashMessages';

/** The fields of an `Achievement` that the app uses. */
export interface Award {
  type: string;
  rank?: number | null;
}

const gold = { label: 'Gold', wreath: goldWreath, medal: goldMedal };
const silver = { label: 'Silver', wreath: silverWreath, medal: silverMedal };
const bronze = { label: 'Bronze', wreath: bronzeWreath, medal: bronzeMedal };

/**
 * Whatever isn't 1 or 2 is bronze, including a missing rank.
 */
const placeOf = ({ rank }: Award) => (rank === 1 ? gold : rank === 2 ? silver : bronze);

const periodRankLabel = (badge: Award) => placeOf(badge).label;
export const monthRankImage = (badge: Award) => placeOf(badge).wreath;
export const weekRankImage = (badge: Award) => placeOf(badge).medal;
export const trophyImage = ({ type }: Award) => (type === 'monthPost' ? trophyCup : trophyStar);

/** The highest award first. */
const bestPostPeriods = new Map([
  ['monthPost', 'month'],
  ['weekPost', 'week'],
  ['dayPost', 'day'],
]);

/** Picks the badges that an avatar shows from all those of its user. */
export function wornBadges(badges: readonly Award[]) {
  const first = (type: string) => badges.find((badge) => badge.type === type);
  // A kind the user doesn't have is undefined. The trophy is looked up type by type in the map's
  // order, so reordering the map changes which one is worn.
  return {
    month: first('monthUser'),
    week: first('weekUser'),
    trophy: [...bestPostPeriods.keys()].map(first).find((badge) => badge !== undefined),
  };
}

const READING_MS = 6000;

export const awardTitles = { month: 'Month rank', week: 'Week rank', trophy: 'Best post award winner' };

export function showPeriodRankMessage(period: 'month' | 'week', badge: Award): void {
  // The adjective is built by adding "ly", which works for "month" and "week" but wouldn't for
  // "day".
  showInfo(awardTitles[period], `The user has a ${periodRankLabel(badge)} ${period}ly rank`, READING_MS);
}

export function showAchievementMessage(type: string): void {
  const period = bestPostPeriods.get(type);
  // A type outside the map, such as `weekUser`, shows nothing.
  if (period) showInfo(awardTitles.trophy, `The user created the Greatest Post of the ${period}`, READING_MS);
}
