import { useNavigation } from '@react-navigation/native';

import { navigate } from '../../core/navigation/navigate';
import { SquadNavigatorNodes } from '../../core/navigation/routes';
import { useStored } from '../../core/storage';
import { space } from '../../core/theme/metrics';
import { Button, type Copilot } from '../../ui';
import { storedSeason } from '../storedChoices';

/** Names the season that is searched, and opens the choice of another. */
export function SeasonButton({ copilot }: { copilot?: Copilot }) {
  const navigation = useNavigation();
  return (
    <Button
      {...copilot}
      appearance="ghost"
      style={{ paddingHorizontal: space(3) }}
      onPress={() => navigate(navigation, SquadNavigatorNodes.SeasonSelector)}
    >
      {useStored(storedSeason).name}
    </Button>
  );
}
