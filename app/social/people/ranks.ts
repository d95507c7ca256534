// A rank is a code: 1 to 100 is a place in the top 100, then come three codes each of elite, gold, silver
// and bronze. The lower the code, the better.
import { tr } from '../../i18n/tr';

export const LAST_TOP_RANK = 100;
export const wlRankBronze = 112;
/** Used where a record has no rank. */
export const defaultRank = wlRankBronze;

/** Codes after the last bronze one mean that the user has no rank yet. */
export const isRanked = (rank: number | null | undefined): boolean => (rank ?? defaultRank) <= wlRankBronze;

/** Each tier starts after the code in `follows`. */
const tiers = [
  { follows: 109, word: 'screens.profile.achievements.bronze' },
  { follows: 106, word: 'screens.profile.achievements.silver' },
  { follows: 103, word: 'screens.profile.achievements.gold' },
  { follows: LAST_TOP_RANK, word: 'screens.profile.achievements.elite' },
] as const;
const top = { follows: 0, word: 'screens.profile.achievements.top' } as const;

/** "TOP 7", "GOLD 2". */
export function rankTitle(rank: number): string {
  const { follows, word } = tiers.find((tier) => rank > tier.follows) ?? top;
  return `${tr(word).toUpperCase()} ${rank - follows}`;
}
