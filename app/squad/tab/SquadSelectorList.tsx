import { useMemo } from 'react';

import type { ScreenProps } from '../../core/navigation/feature';
import { rootStore } from '../../core/rootStore';
import { SquadRootComponent } from './SquadRootComponent';

/** The squads tab as a picker: a tap on a squad hands its id back, and nothing else leads anywhere. */
export function SquadSelectorList({ navigation }: ScreenProps<'squadSelector'>) {
  const links = useMemo(() => {
    function choose({ id }: { id: string }) {
      if (!navigation.isFocused()) return;
      rootStore.navigation.pushSquadId(id);
      navigation.goBack();
    }
    return { onSquadPress: choose, onFantasySquadPress: choose };
  }, [navigation]);
  return <SquadRootComponent links={links} />;
}
