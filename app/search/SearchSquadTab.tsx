import { SEARCH_FANTASY_SQUADS_QUERY } from '../api/documents/fantasySquads';
import { RECENT_SQUADS_QUERY, SEARCH_SQUADS_QUERY } from '../api/documents/squads';
import { makeFantasySquadSearchVariables, makeTextSearchVariables } from '../api/searchVariables';
import { useStored } from '../core/storage';
import { FantasySquadsList } from '../squad/lists/FantasySquadsList';
import { useSquadLinks } from '../squad/lists/squadLinks';
import { SquadsList } from '../squad/lists/SquadsList';
import { emptySearchParams, usePagedQuery } from '../ui';
import { storedSquadKind } from './searchTabs';

export function SearchSquadTab({ text }: { text: string }) {
  return useStored(storedSquadKind) === 'community' ? (
    <SearchSquadListComponent text={text} />
  ) : (
    <SearchFantasySquadListComponent text={text} />
  );
}

function SearchSquadListComponent({ text }: { text: string }) {
  const variables = makeTextSearchVariables({ text });
  const query: typeof SEARCH_SQUADS_QUERY = variables.text ? SEARCH_SQUADS_QUERY : RECENT_SQUADS_QUERY;
  const list = usePagedQuery(query, { variables, path: 'squads' });
  return <SquadsList {...list} links={useSquadLinks()} empty={emptySearchParams} />;
}

function SearchFantasySquadListComponent({ text }: { text: string }) {
  const variables = makeFantasySquadSearchVariables({ text });
  const list = usePagedQuery(SEARCH_FANTASY_SQUADS_QUERY, { variables, path: 'squads' });
  return <FantasySquadsList {...list} links={useSquadLinks()} empty={emptySearchParams} />;
}
