import type { ApolloClient } from '@apollo/client';
import { useApolloClient } from '@apollo/client/react';
import { useEffect, useState } from 'react';

import { PLAYER_SEARCH_V2 } from '../../api/documents/players';
import type { PlayerList } from '../../api/generated/playerFragments';
import { PAGE_SIZE, QuizDeck } from './QuizDeck';

async function fetchPlayers(client: ApolloClient, season: string, page: number): Promise<PlayerList[]> {
  const request = {
    query: PLAYER_SEARCH_V2,
    variables: { season, orderBy: ['popularity_desc' as const], first: PAGE_SIZE, offset: page * PAGE_SIZE },
  };
  const cached = client.readQuery(request)?.players;
  // An empty first page is asked for again, or "Try again" could never help.
  if (cached && (cached.length > 0 || page > 0)) return cached;
  return (await client.query({ ...request, fetchPolicy: 'network-only' })).data?.players ?? [];
}

export function useQuizCards(season: string): QuizDeck<PlayerList> {
  const client = useApolloClient();
  const [deck] = useState(() => new QuizDeck((page) => fetchPlayers(client, season, page)));
  useEffect(() => void deck.load(), [deck]);
  return deck;
}
