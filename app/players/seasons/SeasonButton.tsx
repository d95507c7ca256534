/*
 * The button and SeasonSelector share `storedSeason`, so the choice travels through storage and
 * not through route parameters.
 */
import { useNavigation } from '@react-navigation/native';

import { navigate } from '../../core/navigation/navigate';
import { SquadNavigatorNodes } from '../../core/navigation/routes';
import { useStored } from '../../core/storage';
import { type Copilot, TopBarText } from '../../ui';
import { storedSeason } from '../storedChoices';

/** Shows the season of the search, and opens the season picker. */
export function SeasonButton({ copilot }: { copilot?: Copilot }) {
  const navigation = useNavigation();
  // The `copilot` props are spread first, so this `onPress` wins over one among them.
  return (
    <TopBarText {...copilot} onPress={() => navigate(navigation, SquadNavigatorNodes.SeasonSelector)}>
      {useStored(storedSeason).name}
    </TopBarText>
  );
}
