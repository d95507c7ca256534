/*
 * Chooses the picture for a rank code, in full size or as a thumbnail. The table holds the codes
 * 101 to 112, and a code without an entry gets the top 100 picture. The lookup yields both sizes,
 * and the caller's flag then picks one.
 */
import bronze1 from '../../assets/images/source/weekend_league/bronze1.png';
import bronze2 from '../../assets/images/source/weekend_league/bronze2.png';
import bronze3 from '../../assets/images/source/weekend_league/bronze3.png';
import elite1 from '../../assets/images/source/weekend_league/elite1.png';
import elite2 from '../../assets/images/source/weekend_league/elite2.png';
import elite3 from '../../assets/images/source/weekend_league/elite3.png';
import gold1 from '../../assets/images/source/weekend_league/gold1.png';
import gold2 from '../../assets/images/source/weekend_league/gold2.png';
import gold3 from '../../assets/images/source/weekend_league/gold3.png';
import silver1 from '../../assets/images/source/weekend_league/silver1.png';
import silver2 from '../../assets/images/source/weekend_league/silver2.png';
import silver3 from '../../assets/images/source/weekend_league/silver3.png';
import top100 from '../../assets/images/source/weekend_league/top100.png';
import bronze1Thumb from '../../assets/images/source/weekend_league/thumb/bronze1.png';
import bronze2Thumb from '../../assets/images/source/weekend_league/thumb/bronze2.png';
import bronze3Thumb from '../../assets/images/source/weekend_league/thumb/bronze3.png';
import elite1Thumb from '../../assets/images/source/weekend_league/thumb/elite1.png';
import elite2Thumb from '../../assets/images/source/weekend_league/thumb/elite2.png';
import elite3Thumb from '../../assets/images/source/weekend_league/thumb/elite3.png';
import gold1Thumb from '../../assets/images/source/weekend_league/thumb/gold1.png';
import gold2Thumb from '../../assets/images/source/weekend_league/thumb/gold2.png';
import gold3Thumb from '../../assets/images/source/weekend_league/thumb/gold3.png';
import silver1Thumb from '../../assets/images/source/weekend_league/thumb/silver1.png';
import silver2Thumb from '../../assets/images/source/weekend_league/thumb/silver2.png';
import silver3Thumb from '../../assets/images/source/weekend_league/thumb/silver3.png';
import top100Thumb from '../../assets/images/source/weekend_league/thumb/top100.png';

/**
 * The codes must agree with the tier starts in `ranks.ts`, or a badge's picture and its title
 * would differ. For example, 105 is `gold2` here, and `rankTitle` gets "GOLD 2" from 105 - 103.
 */
const pictures = new Map([
  [101, { full: elite1, thumb: elite1Thumb }],
  [102, { full: elite2, thumb: elite2Thumb }],
  [103, { full: elite3, thumb: elite3Thumb }],
  [104, { full: gold1, thumb: gold1Thumb }],
  [105, { full: gold2, thumb: gold2Thumb }],
  [106, { full: gold3, thumb: gold3Thumb }],
  [107, { full: silver1, thumb: silver1Thumb }],
  [108, { full: silver2, thumb: silver2Thumb }],
  [109, { full: silver3, thumb: silver3Thumb }],
  [110, { full: bronze1, thumb: bronze1Thumb }],
  [111, { full: bronze2, thumb: bronze2Thumb }],
  [112, { full: bronze3, thumb: bronze3Thumb }],
]);

/**
 * `Wl` asks for the small picture below a size of 60, so a badge of 59 gets the thumbnail and one
 * of 60 the full picture.
 */
export function imageForRank(rank: number, small: boolean) {
  // The places 1 to 100 share one picture without a number, and `Wl` writes the place over it. The
  // fallback isn't limited to them: 113, for which `isRanked` returns false, gets the same
  // picture, so a caller that treats unranked users differently has to check before the call.
  const { full, thumb } = pictures.get(rank) ?? { full: top100, thumb: top100Thumb };
  return { imageSource: small ? thumb : full };
}
