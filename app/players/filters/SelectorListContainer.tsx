import { useLayoutEffect, useState } from 'react';

import type { ScreenProps } from '../../core/navigation/feature';
import { useHandBack } from '../../core/navigation/useHandBack';
import { rootStore } from '../../core/rootStore';
import { useStored } from '../../core/storage';
import { tr } from '../../i18n/tr';
import { SearchInput } from '../SearchInput';
import { SeasonButton } from '../seasons/SeasonButton';
import { storedSeason } from '../storedChoices';
import { FilterList } from './FilterList';

/** The picker of nations, clubs, leagues, positions and card versions. */
export function SelectorListContainer({ navigation, route }: ScreenProps<'selectorList'>) {
  const season = useStored(storedSeason).id;
  const [text, setText] = useState('');
  const handBack = useHandBack();

  useLayoutEffect(() => {
    navigation.setOptions({ title: tr('screens.search.title'), headerRight: () => <SeasonButton /> });
  }, [navigation]);

  return (
    <SearchInput
      type="player"
      filterMode
      season={season}
      placeholder="Enter search term..."
      text={text}
      onSearchStringChange={setText}
    >
      <FilterList
        type={route.params.type}
        season={season}
        text={text}
        onFilterSelected={(filter) => handBack(() => rootStore.navigation.pushFilter(filter))}
      />
    </SearchInput>
  );
}
