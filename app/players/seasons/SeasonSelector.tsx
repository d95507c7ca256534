/*
 * Lists the server's seasons followed by the old ones it leaves out, and stores the tapped one as
 * the season of the search. The stored season also decides which row is highlighted. The write
 * happens in the callback given to `handBack`, not directly in the tap.
 */
import { useQuery } from '@apollo/client/react';
import { ScrollView } from 'react-native';

import { SEASONS_QUERY } from '../../api/documents/players';
import { useHandBack } from '../../core/navigation/useHandBack';
import { useStored } from '../../core/storage';
import { useTheme } from '../../core/theme/ThemeContext';
import { tr } from '../../i18n/tr';
import { SeasonSelectorCopilotScreen } from '../../tours/tours';
import { useAutoStartCopilot } from '../../tours/useCopilot';
import { Icon, ListItem, LoaderPlaceholder, LoadFailure } from '../../ui';
import { storedSeason } from '../storedChoices';
import { withOldSeasons } from './seasonRows';

export function SeasonSelector() {
  useAutoStartCopilot(SeasonSelectorCopilotScreen.getInstance());
  const theme = useTheme();
  // Compared with the rows by id, since `withOldSeasons` builds new objects for the old seasons on
  // every call.
  const chosen = useStored(storedSeason);
  const handBack = useHandBack();
  const { data, loading, refetch } = useQuery(SEASONS_QUERY, { fetchPolicy: 'cache-and-network' });
  // Waits for the server's seasons: they come first, and would push another row under the user's finger.
  if (!data && loading) return <LoaderPlaceholder />;
  // Loading has ended at this point, so missing data means the request brought none, and the user
  // can repeat it.
  if (!data) {
    return <LoadFailure message={tr('errors.tryAgain')} onRetry={refetch} />;
  }

  return (
    <ScrollView>
      {withOldSeasons(data.seasons).map(({ id, name, current }) => (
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
