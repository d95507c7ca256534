import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';

import { useStored } from '../core/storage';
import { PlayersNavigationButton } from '../players/list/PlayersNavigationButton';
import { SeasonButton } from '../players/seasons/SeasonButton';
import { SearchPlayerCopilotScreen, SearchSquadsCopilotScreen } from '../tours/tours';
import { type Copilot, Step, TopBarText } from '../ui';
import { type SearchTab, storedSquadKind } from './searchTabs';

function SquadSelectorNavigationButton({ copilot }: { copilot?: Copilot }) {
  const isFantasy = useStored(storedSquadKind) === 'fantasy';
  return (
    <TopBarText {...copilot} onPress={() => storedSquadKind.set(isFantasy ? 'community' : 'fantasy')}>
      {isFantasy ? 'Fantasy' : 'Community'}
    </TopBarText>
  );
}

const none = { headerLeft: undefined, headerRight: undefined };

export const searchHeaders: Record<SearchTab, NativeStackNavigationOptions> = {
  player: {
    headerLeft: () => (
      <Step context={SearchPlayerCopilotScreen.getInstance().getContext('PlayerView')}>
        <PlayersNavigationButton />
      </Step>
    ),
    headerRight: () => (
      <Step context={SearchPlayerCopilotScreen.getInstance().getContext('SeasonSelectorButton')}>
        <SeasonButton />
      </Step>
    ),
  },
  user: none,
  squad: {
    ...none,
    headerLeft: () => (
      <Step context={SearchSquadsCopilotScreen.getInstance().getContext('SquadsSelector')}>
        <SquadSelectorNavigationButton />
      </Step>
    ),
  },
  tag: none,
};
