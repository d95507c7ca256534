import type { Pack, Reward } from '../../api/generated/rewards';
import coinsPicture from '../../assets/icons/coins.png';
import boostPicture from '../../assets/icons/coins-boost.png';
import koviraCoinsPicture from '../../assets/icons/icon-koviraCoins.png';
import { remotePackIcon } from '../../cards/cardSources';
import type { PictureSource } from '../../ui';

/** One row of a reward, or of a squad's list of packs. */
export interface Goods {
  picture: PictureSource;
  title: string;
  description?: string;
}

export const packLine = ({ image, name, description }: Pack): Goods => ({
  picture: remotePackIcon(image).imageSource,
  title: `1 x ${name}`,
  description,
});

/** A user's reward pays in the app's coins, a squad's reward pays into the squad's budget. */
export function rewardLines({ packs, boosts, coins }: Reward, userReward: boolean): Goods[] {
  const lines = packs.map(packLine);
  if (boosts !== 0) lines.push({ picture: boostPicture, title: `${boosts} x Boosts` });
  if (coins === 0) return lines;
  const paid = userReward
    ? { picture: koviraCoinsPicture, title: `${coins} x Kovira Coins` }
    : { picture: coinsPicture, title: `${coins} x Coins` };
  return [...lines, paid];
}
