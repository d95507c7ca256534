import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';

import { rootStore } from '../../core/rootStore';
import { isOneOf, StoredValue, useStored } from '../../core/storage';
import { tr } from '../../i18n/tr';
import { QuizStandings } from '../../quiz/records/QuizStandings';
import { SquadsCopilotScreen } from '../../tours/tours';
import { useAutoStartCopilot } from '../../tours/useCopilot';
import { Step, TabPages, TopTabbar } from '../../ui';
import { UserFantasySquadsList } from '../lists/FantasySquadsList';
import type { SquadLinks } from '../lists/squadLinks';
import { UserSquadsList } from '../lists/SquadsList';

const routes = [
  { key: 'quiz' as const, title: tr('screens.squads.tabs.quiz') },
  { key: 'my' as const, title: tr('screens.squads.tabs.squadBuilder') },
  { key: 'fantasy' as const, title: tr('screens.squads.tabs.fantasySquad') },
];

/** Shared by the squads tab and the squad picker: each opens where the other was left. */
const storedIndex = new StoredValue<number>('squadType', () => 1, isOneOf(...routes.keys()));

export const useShownSquadsTab = () => routes[useStored(storedIndex)]!.key;

interface Props {
  links: SquadLinks;
  onCreateSquad?(): void;
  onCreateFantasySquad?(count: number): void;
}

const ignore = () => {};

/** Shown only in the picker. Elsewhere, the list has a tile instead. */
const noFantasySquads = {
  title: tr('screens.squads.emptyMe.title'),
  subtitle: tr('screens.squads.emptyMe.subtitle'),
  icon: 'people-outline',
} as const;

/** Tabs for the quiz standings, the user's squads and their fantasy squads. */
export const SquadRootComponent = observer(function SquadRootComponent({
  links,
  onCreateSquad,
  onCreateFantasySquad,
}: Props) {
  const userId = rootStore.auth.safeUid;
  const tour = SquadsCopilotScreen.getInstance();
  useAutoStartCopilot(tour);

  const pages = {
    quiz: <QuizStandings onAccountSelected={links.onProfilePress ?? ignore} />,
    my: <UserSquadsList userId={userId} links={links} onCreateSquad={onCreateSquad} />,
    fantasy: (
      <UserFantasySquadsList
        userId={userId}
        links={links}
        onCreateSquad={onCreateFantasySquad}
        empty={noFantasySquads}
      />
    ),
  };

  return (
    <TabPages
      lazyPreloadDistance={1}
      navigationState={{ index: useStored(storedIndex), routes }}
      onIndexChange={storedIndex.set}
      renderTabBar={(bar) => (
        <Step context={tour.getContext('TabSelector')}>
          <TopTabbar {...bar} labelStyle={styles.label} />
        </Step>
      )}
      renderScene={({ route }) => pages[route.key]}
    />
  );
});

// The fantasy tab's Polish title needs a whole third of a small phone.
const styles = StyleSheet.create({ label: { fontSize: 12 } });
