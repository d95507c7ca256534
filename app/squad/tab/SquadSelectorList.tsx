import { useMemo } from 'react';

import { useHandBack } from '../../core/navigation/useHandBack';
import { rootStore } from '../../core/rootStore';
import { SquadRootComponent } from './SquadRootComponent';

/** The squads tab as a picker: a tap on a squad returns its id, and other taps do nothing. */
export function SquadSelectorList() {
  const handBack = useHandBack();
  const links = useMemo(() => {
    const choose = ({ id }: { id: string }) => handBack(() => rootStore.navigation.pushSquadId(id));
    return { onSquadPress: choose, onFantasySquadPress: choose };
  }, [handBack]);
  return <SquadRootComponent links={links} />;
}
