import { useMemo } from 'react';

import { useHandBack } from '../../core/navigation/useHandBack';
import { rootStore } from '../../core/rootStore';
import { SquadRootComponent } from './SquadRootComponent';

/** The squads tab as a picker: a tap on a squad hands its id back, and nothing else leads anywhere. */
export function SquadSelectorList() {
  const handBack = useHandBack();
  const links = useMemo(() => {
    const choose = ({ id }: { id: string }) => handBack(() => rootStore.navigation.pushSquadId(id));
    return { onSquadPress: choose, onFantasySquadPress: choose };
  }, [handBack]);
  return <SquadRootComponent links={links} />;
}
