import type { FantasySquadList, SquadList } from '../../api/generated/squadFragments';

/** Returns 0 to 3 stars for a team's chemistry in the counter model. */
export function teamChemistryStars(chemistry: number): number {
  return [11, 21, 33].filter((min) => chemistry >= min).length;
}

/** In the counter model all consoles share one market. */
export function listedPrice(
  squad: Pick<SquadList, 'newChemistry' | 'psPrice' | 'xboxPrice' | 'pcPrice'>,
  platform: string | null,
): number {
  if (platform === 'pc') return squad.pcPrice;
  return platform === 'xbox' && !squad.newChemistry ? squad.xboxPrice : squad.psPrice;
}

/** Returns how many squads play in `season`. Only these count towards the limit of fantasy squads. */
export function countOfSeason(squads: readonly FantasySquadList[], season: string): number {
  return squads.filter(({ bestPlayers }) => bestPlayers.some(({ player }) => player.season === season))
    .length;
}
