import type { ScreensOf } from '../core/navigation/feature';
import { PlayerCompareContainer } from './compare/PlayerCompareContainer';
import { PlayerDetailsContainer } from './details/PlayerDetailsContainer';
import { SelectorListContainer } from './filters/SelectorListContainer';
import type { playerRoutes } from './playerRoutes';
import { PlayersListContainer } from './PlayersListContainer';
import { FeaturesListContainer } from './posts/FeaturesListContainer';
import { PlayerFeed } from './posts/PlayerFeed';
import { SeasonsContainer } from './seasons/SeasonsContainer';
import { SeasonSelector } from './seasons/SeasonSelector';

export const screens: ScreensOf<typeof playerRoutes> = {
  playersList: PlayersListContainer,
  playersListInternal: PlayersListContainer,
  selectorList: SelectorListContainer,
  seasonSelector: SeasonSelector,
  seasons: SeasonsContainer,
  playerDetails: PlayerDetailsContainer,
  playerCompare: PlayerCompareContainer,
  playerFeed: PlayerFeed,
  featuresList: FeaturesListContainer,
};
