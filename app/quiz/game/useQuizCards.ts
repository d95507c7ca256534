import type { ApolloClient } from '@apollo/client';
import { useApolloClient } from '@apollo/client/react';
import { useState } from 'react';

import { PLAYER_SEARCH_V2 } from '../../api/documents/players';
import type { PlayerList } from '../../api/generated/playerFragments';
import { useUntilDone } from '../../platform/backend/useUntilDone';
import { LruCache } from '../../platform/LruCache';
import { PAGE_SIZE, QuizDeck } from './QuizDeck';

/**
 * Caches pages as they arrive. Apollo's cache would block an average phone for most of a second with a
 * hundred players, during the user's countdown.
 */
const pages = new LruCache<PlayerList[]>(10 * PAGE_SIZE, (players) => players.length);

export const fetchPlayers = (client: ApolloClient, season: string, page: number): Promise<PlayerList[]> =>
  pages.get(`${season} ${page}`, async () => {
    const { data } = await client.query({
      query: PLAYER_SEARCH_V2,
      variables: { season, orderBy: ['popularity_desc'], first: PAGE_SIZE, offset: page * PAGE_SIZE },
      fetchPolicy: 'no-cache',
    });
    const players = data?.players ?? [];
    // Throws, since an empty page in the cache would make "Try again" useless.
    if (players.length === 0 && page === 0) throw new Error('There are no players');
    return players;
  });

export function useQuizCards(season: string): QuizDeck<PlayerList> {
  const client = useApolloClient();
  const [deck] = useState(() => new QuizDeck((page) => fetchPlayers(client, season, page)));
  useUntilDone(deck.cards.length > 0, deck.load);
  return deck;
}
