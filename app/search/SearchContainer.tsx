import { type ReactNode, useCallback, useLayoutEffect, useState } from 'react';

import type { ScreenProps } from '../core/navigation/feature';
import { push } from '../core/navigation/navigate';
import { pickFilter } from '../core/navigation/pickFilter';
import { FeedNavigatorNodes } from '../core/navigation/routes';
import { rootStore } from '../core/rootStore';
import { useStored } from '../core/storage';
import { useOnIncrement } from '../core/stores/useOnIncrement';
import { tr } from '../i18n/tr';
import type { PlayerFilterItem } from '../players/filters/playerFilters';
import { TagsView } from '../players/filters/TagsView';
import { SearchInput } from '../players/SearchInput';
import { usePlayerSearch } from '../players/usePlayerSearch';
import { UsersStandings } from '../social/people/UsersStandings';
import { SearchTagListComponent, type Tag } from '../social/tags/SearchTagListComponent';
import { SearchPlayerCopilotScreen, SearchSquadsCopilotScreen } from '../tours/tours';
import { useAutoStartCopilot } from '../tours/useCopilot';
import { hideThemedPicker, Step, TabPages, TopTabbar } from '../ui';
import { searchHeaders } from './searchHeader';
import { SearchPlayerTab } from './SearchPlayerTab';
import { SearchSquadTab } from './SearchSquadTab';
import { type SearchTab, searchTabs, storedFilterMode, storedTabIndex } from './searchTabs';

const titles = {
  player: tr('screens.search.tab.players'),
  user: tr('screens.search.tab.accounts'),
  squad: tr('screens.search.tab.squads'),
  tag: tr('screens.search.tab.tags'),
};

const withoutHash = (text: string) => text.replace('#', '');

/** One search field for four lists, each with its own text. */
export function SearchContainer({ navigation }: ScreenProps<'searchRoot'>) {
  const index = useStored(storedTabIndex);
  const tab = searchTabs[index]!;
  const filterMode = useStored(storedFilterMode);
  const players = usePlayerSearch(filterMode, storedFilterMode.set);
  const [texts, setTexts] = useState({ user: '', squad: '', tag: '' });
  const [nation, setNation] = useState<PlayerFilterItem>();
  const [club, setClub] = useState<PlayerFilterItem>();

  const playersTour = SearchPlayerCopilotScreen.getInstance();
  useAutoStartCopilot(tab === 'player' ? playersTour : undefined);
  useAutoStartCopilot(tab === 'squad' ? SearchSquadsCopilotScreen.getInstance() : undefined);
  useLayoutEffect(() => navigation.setOptions(searchHeaders[tab]), [navigation, tab]);
  useOnIncrement(
    () => rootStore.notificationStore.showAccountTab,
    () => {
      storedTabIndex.set(searchTabs.indexOf('user'));
      rootStore.notificationStore.accountsShown();
    },
    // The button that opens the accounts tab may also open this screen for the first time.
    { alsoEarlier: true },
  );

  function changeTab(next: number) {
    hideThemedPicker();
    if (tab === 'tag') setTexts((now) => ({ ...now, tag: withoutHash(now.tag) }));
    storedTabIndex.set(next);
  }

  const openTag = useCallback(
    ({ text }: Tag) => push(navigation, FeedNavigatorNodes.TagFeed, { tag: text }),
    [navigation],
  );

  const pages: Record<SearchTab, ReactNode> = {
    player: <SearchPlayerTab {...players.page} />,
    user: (
      <UsersStandings
        text={texts.user}
        nation={nation}
        club={club}
        onNation={() => pickFilter(navigation, 'nation', setNation)}
        onClub={() => pickFilter(navigation, 'club', setClub)}
      />
    ),
    squad: <SearchSquadTab text={texts.squad} />,
    tag: <SearchTagListComponent text={withoutHash(texts.tag)} onTagSelected={openTag} />,
  };

  const routes = searchTabs.map((key) => ({
    key,
    title: key === 'player' && filterMode ? tr('screens.search.tab.filters') : titles[key],
  }));

  const input =
    tab === 'player'
      ? { ...players.input, filterIconStep: playersTour.getContext('PlayerFilterButton') }
      : {
          type: tab,
          season: players.input.season,
          text: texts[tab],
          onSearchStringChange: (text: string) => setTexts((now) => ({ ...now, [tab]: text })),
        };

  return (
    <>
      {tab === 'player' && <TagsView {...players.chips} />}
      {tab === 'user' && (
        <TagsView
          tags={[club, nation].filter((chosen) => chosen !== undefined)}
          deleteTag={({ type }) => (type === 'club' ? setClub : setNation)(undefined)}
        />
      )}
      <SearchInput {...input}>
        <TabPages
          navigationState={{ index, routes }}
          onIndexChange={changeTab}
          renderTabBar={(bar) => (
            <Step context={playersTour.getContext('SearchTabSelector')}>
              <TopTabbar {...bar} />
            </Step>
          )}
          renderScene={({ route }) => pages[route.key]}
        />
      </SearchInput>
    </>
  );
}
