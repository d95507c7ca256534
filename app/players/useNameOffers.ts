import { skipToken, useQuery } from '@apollo/client/react';
import { useEffect, useEffectEvent, useState } from 'react';

import { PLAYER_FUSE_SEARCH_V2 } from '../api/documents/players';
import { useStored } from '../core/storage';
import { offersOf, optionOf, recentNames, SHORTEST_NAME } from './nameOptions';

export const TYPING_PAUSE_MS = 500;

interface Asking {
  text: string;
  season: string;
  hideRecent?: boolean;
  onFailure?: () => void;
}

/** The names to offer for what is typed. The server is asked after a pause; the last answer stays meanwhile. */
export function useNameOffers({ text, season, hideRecent, onFailure }: Asking) {
  const recent = useStored(recentNames);
  const [asked, setAsked] = useState<string>();
  const isDue = text.length >= SHORTEST_NAME && text !== asked;

  useEffect(() => {
    if (!isDue) return;
    const pause = setTimeout(() => setAsked(text), TYPING_PAUSE_MS);
    return () => clearTimeout(pause);
  }, [isDue, text]);

  const { data, loading, error } = useQuery(
    PLAYER_FUSE_SEARCH_V2,
    asked === undefined
      ? skipToken
      : { variables: { text: asked, season, first: 10 }, fetchPolicy: 'cache-and-network' },
  );
  const reportFailure = useEffectEvent(() => onFailure?.());
  useEffect(() => void (error && reportFailure()), [error]);

  // Both go with the text: a new search starts without old names, and a failed one can be typed again.
  const [answer, setAnswer] = useState<typeof data>();
  if (text === '' && asked !== undefined) setAsked(undefined);
  const latest = text === '' || asked === undefined ? undefined : loading ? (data ?? answer) : data;
  if (latest !== answer) setAnswer(latest);

  const found = latest?.players.map(optionOf) ?? [];
  return offersOf({ text, recent, hideRecent, found, searching: isDue || loading });
}
