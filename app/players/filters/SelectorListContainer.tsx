/*
 * A search screen whose result is a filter pushed to the navigation store. The typed text, the
 * stored season and the type from the route are passed to `FilterList`, which reports the chosen
 * filter back.
 */
import { useLayoutEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { ScreenProps } from '../../core/navigation/feature';
import { useHandBack } from '../../core/navigation/useHandBack';
import { rootStore } from '../../core/rootStore';
import { useStored } from '../../core/storage';
import { space } from '../../core/theme/metrics';
import { tr } from '../../i18n/tr';
import { UnderSearchField } from '../../platform/keyboard/aboveKeyboard';
import { SearchField } from '../../ui';
import { SeasonButton } from '../seasons/SeasonButton';
import { storedSeason } from '../storedChoices';
import { FilterList } from './FilterList';

/** The picker for nations, clubs, leagues, positions and card versions. */
export function SelectorListContainer({ navigation, route }: ScreenProps<'selectorList'>) {
  // `useStored` subscribes to the value, so a season changed while the screen is open reaches the
  // list as a new prop.
  const season = useStored(storedSeason).id;
  const [text, setText] = useState('');
  const handBack = useHandBack();

  // A layout effect runs before the paint, so the screen isn't first seen without this title and
  // button.
  useLayoutEffect(() => {
    navigation.setOptions({ title: tr('screens.search.title'), headerRight: () => <SeasonButton /> });
  }, [navigation]);

  // The push is given to `handBack` as a function, so `handBack` decides when it runs. Calling
  // `pushFilter` directly here would take that order out of its hands.
  return (
    <View style={styles.screen}>
      <SearchField
        placeholder="Enter search term..."
        value={text}
        onChangeText={setText}
        style={styles.field}
      />
      <UnderSearchField>
        <FilterList
          type={route.params.type}
          season={season}
          text={text}
          onFilterSelected={(filter) => handBack(() => rootStore.navigation.pushFilter(filter))}
        />
      </UnderSearchField>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  field: { marginHorizontal: space(4), marginVertical: space(1) },
});
