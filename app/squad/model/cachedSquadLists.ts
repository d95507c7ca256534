import type { ApolloCache } from '@apollo/client';

import { updateCachedNode, updateCachedQuery } from '../../api/cacheUpdates';
import { USER_FANTASY_SQUADS_QUERY } from '../../api/documents/fantasySquads';
import { FantasySquadListFragment } from '../../api/documents/squadFragments';
import { USER_SQUADS_QUERY } from '../../api/documents/squads';
import type { FantasySquadDetails, SquadList } from '../../api/generated/squadFragments';
import { rootStore } from '../../core/rootStore';
import { isStarter } from '../../game/tables';

/** The variables for a user's first page of squads. Saves update the list cached under exactly these. */
export const fetchSquadsVariables = (id: string, first = 20, offset = 0) => ({ id, first, offset });

/** The same for fantasy squads. */
export const fetchFantasySquadsVariables = (id: string) => fetchSquadsVariables(id, 10);

const ownSquads = () => ({
  query: USER_SQUADS_QUERY,
  variables: fetchSquadsVariables(rootStore.auth.safeUid),
});

const ownFantasySquads = () => ({
  query: USER_FANTASY_SQUADS_QUERY,
  variables: fetchFantasySquadsVariables(rootStore.auth.safeUid),
});

const without = <Squad extends SquadList>(squads: Squad[], id: string) =>
  squads.filter((squad) => squad.id !== id);

/** Moves a new or changed squad to the top of the user's list, without a duplicate. */
export function addSquadToList(cache: ApolloCache, squad: SquadList | undefined): void {
  if (!squad) return;
  updateCachedQuery(cache, ownSquads(), ({ squads }) => ({ squads: [squad, ...without(squads, squad.id)] }));
}

export function removeSquadFromList(cache: ApolloCache, id: string | undefined): void {
  if (id) updateCachedQuery(cache, ownSquads(), ({ squads }) => ({ squads: without(squads, id) }));
}

/** Like `addSquadToList`. A save returns no `bestPlayers`, so they are picked here as on the server. */
export function addFantasySquadToList(cache: ApolloCache, squad: FantasySquadDetails | undefined): void {
  if (!squad) return;
  const bestPlayers = squad.cards
    .filter(isStarter)
    .sort((a, b) => (b.purchasePrice ?? 0) - (a.purchasePrice ?? 0))
    .slice(0, 3);
  const row = { ...squad, bestPlayers };
  updateCachedNode(cache, squad.id, FantasySquadListFragment, 'FantasySquadList', () => row);
  updateCachedQuery(cache, ownFantasySquads(), ({ squads }) => ({
    squads: [row, ...without(squads, squad.id)],
  }));
}
