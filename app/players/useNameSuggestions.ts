import { skipToken, useQuery } from '@apollo/client/react';
import { useEffect, useEffectEvent, useState } from 'react';

import { PLAYER_FUSE_SEARCH_V2 } from '../api/documents/players';
import { useStored } from '../core/storage';
import { suggestionsFor, optionOf, recentNames, MIN_NAME_LENGTH } from './nameOptions';

export const TYPING_PAUSE_MS = 500;

interface Search {
  text: string;
  season: string;
  hideRecent?: boolean;
  onFailure?: () => void;
}

/** The suggested names for the typed text. Requests are debounced. The last result stays until the next. */
export function useNameSuggestions({ text, season, hideRecent, onFailure }: Search) {
  const recent = useStored(recentNames);
  const [requested, setRequested] = useState<string>();
  const isDue = text.length >= MIN_NAME_LENGTH && text !== requested;

  useEffect(() => {
    if (!isDue) return;
    const pause = setTimeout(() => setRequested(text), TYPING_PAUSE_MS);
    return () => clearTimeout(pause);
  }, [isDue, text]);

  const { data, loading, error } = useQuery(
    PLAYER_FUSE_SEARCH_V2,
    requested === undefined
      ? skipToken
      : { variables: { text: requested, season, first: 10 }, fetchPolicy: 'cache-and-network' },
  );
  const reportFailure = useEffectEvent(() => onFailure?.());
  useEffect(() => void (error && reportFailure()), [error]);

  // An empty text resets both: a new search starts without old names, and a failed one can be repeated.
  const [lastResult, setLastResult] = useState<typeof data>();
  if (text === '' && requested !== undefined) setRequested(undefined);
  const result = text === '' || requested === undefined ? undefined : loading ? (data ?? lastResult) : data;
  if (result !== lastResult) setLastResult(result);

  const found = result?.players.map(optionOf) ?? [];
  return suggestionsFor({ text, recent, hideRecent, found, searching: isDue || loading });
}
