import type { ScreensOf } from '../core/navigation/feature';
import { Placeholder } from '../ui/placeholders/Placeholder';
import { SelectorListContainer } from './filters/SelectorListContainer';
import type { playerRoutes } from './playerRoutes';
import { PlayersListContainer } from './PlayersListContainer';
import { SeasonsContainer } from './seasons/SeasonsContainer';
import { SeasonSelector } from './seasons/SeasonSelector';

export const screens: ScreensOf<typeof playerRoutes> = {
  playersList: PlayersListContainer,
  playersListInternal: PlayersListContainer,
  selectorList: SelectorListContainer,
  seasonSelector: SeasonSelector,
  seasons: SeasonsContainer,
  playerDetails: Placeholder,
  playerCompare: Placeholder,
  playerFeed: Placeholder,
  featuresList: Placeholder,
};
