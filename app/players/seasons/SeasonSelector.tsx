import { useQuery } from '@apollo/client/react';
import { ScrollView } from 'react-native';

import { SEASONS_QUERY } from '../../api/documents/players';
import { useHandBack } from '../../core/navigation/useHandBack';
import { rootStore } from '../../core/rootStore';
import { useStored } from '../../core/storage';
import { useTheme } from '../../core/theme/ThemeContext';
import { SeasonSelectorCopilotScreen } from '../../tours/tours';
import { useAutoStartCopilot } from '../../tours/useCopilot';
import { Icon, ListItem, LoaderPlaceholder } from '../../ui';
import { storedSeason } from '../storedChoices';
import { withOldSeasons } from './seasonRows';

export function SeasonSelector() {
  useAutoStartCopilot(SeasonSelectorCopilotScreen.getInstance());
  const theme = useTheme();
  const chosen = useStored(storedSeason);
  const handBack = useHandBack();
  const { data, loading } = useQuery(SEASONS_QUERY, { fetchPolicy: 'cache-and-network' });
  // The server's seasons come first: arriving late, they would push another row under the finger.
  if (loading && !data) return <LoaderPlaceholder />;

  return (
    <ScrollView>
      {withOldSeasons(data?.seasons ?? [rootStore.currentSeason]).map(({ id, name, current }) => (
        <ListItem
          key={id}
          title={name}
          status={id === chosen.id ? 'primary' : undefined}
          accessory={
            id === chosen.id && <Icon name="checkmark-outline" tintColor={theme['text-primary-color']} />
          }
          onPress={() => handBack(() => storedSeason.set({ id, name, current }))}
        />
      ))}
    </ScrollView>
  );
}
