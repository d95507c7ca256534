import { useCallback, useLayoutEffect } from 'react';

import { actionWithPermissionCheck } from '../../accounts/permissions';
import { logCreateFantasySquad } from '../../core/analytics';
import type { ScreenProps } from '../../core/navigation/feature';
import { navigate, push } from '../../core/navigation/navigate';
import { SquadNavigatorNodes } from '../../core/navigation/routes';
import { tr } from '../../i18n/tr';
import { PlayQuizButton, QuizStoreButton } from '../../quiz/quizButtons';
import { glyph, localizedAlert, TopBarAction } from '../../ui';
import { fantasySettings } from '../fantasy/fantasySettings';
import { useSquadLinks } from '../lists/squadLinks';
import { SquadRootComponent, useShownSquadsTab } from './SquadRootComponent';

export function SquadRoot({ navigation }: ScreenProps<'squadsRoot'>) {
  const tab = useShownSquadsTab();
  const createSquad = useCallback(() => navigate(navigation, SquadNavigatorNodes.Squad, {}), [navigation]);

  const createFantasySquad = useCallback(
    (count: number) => {
      if (count >= 2 * fantasySettings().maxFantasySquads)
        return localizedAlert('error', 'fantasySquad.squadLimit');
      actionWithPermissionCheck('fantasySquad', () => {
        logCreateFantasySquad();
        push(navigation, SquadNavigatorNodes.FantasyPromo);
      });
    },
    [navigation],
  );

  useLayoutEffect(() => {
    const right = {
      quiz: () => <PlayQuizButton />,
      my: () => (
        <TopBarAction
          icon={glyph('plus-outline')}
          accessibilityLabel={tr('screens.squads.emptyMe.button')}
          onPress={createSquad}
        />
      ),
      fantasy: undefined,
    };
    navigation.setOptions({
      headerLeft: tab === 'quiz' ? () => <QuizStoreButton /> : undefined,
      headerRight: right[tab],
    });
  }, [navigation, tab, createSquad]);

  return (
    <SquadRootComponent
      links={useSquadLinks()}
      onCreateSquad={createSquad}
      onCreateFantasySquad={createFantasySquad}
    />
  );
}
