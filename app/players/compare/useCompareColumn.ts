import { useApolloClient } from '@apollo/client/react';
import { useRef, useState } from 'react';

import { PLAYER_VERSIONS_BY_ID_QUERY } from '../../api/documents/players';
import { showError } from '../../core/errors/flashMessages';
import { tr } from '../../i18n/tr';
import { dropSecondTap } from '../../platform/taps/taps';
import { noPreview } from '../stats/statTable';
import { addPlayerChemistry, playerFromFullVersion, type PlayerFullVersion } from './fullVersion';

export type CompareColumn = ReturnType<typeof useCompareColumn>;

/** One side of the comparison. Its chemistry preview stays when the player is replaced. */
export function useCompareColumn(initial?: PlayerFullVersion) {
  const client = useApolloClient();
  // A push can open the screen without a player.
  const [content, setContent] = useState(initial?.versions && initial);
  const [preview, setPreview] = useState(noPreview);
  const [loading, setLoading] = useState(false);
  const lastPick = useRef(0);

  async function load({ id: playerId, season }: { id: string; season: string }) {
    const pick = ++lastPick.current;
    setLoading(true);
    const request = { query: PLAYER_VERSIONS_BY_ID_QUERY, variables: { playerId, season } };
    // From the server, not the cache: there may be new cards, and prices change daily.
    const { data = client.readQuery(request), error } = await client.query({
      ...request,
      fetchPolicy: 'network-only',
      errorPolicy: 'all',
    });
    if (pick !== lastPick.current) return;
    setLoading(false);
    if (data) setContent({ playerId, versions: data.players });
    else showError(tr('errors.commonTitle'), tr('errors.tryAgain'), error);
  }

  const shown = content && addPlayerChemistry(content, preview);
  return {
    /** Includes the preview's boosts. */
    player: playerFromFullVersion(shown),
    versions: shown?.versions ?? [],
    loading,
    preview,
    setPreview,
    load,
    remove() {
      // The button that picks a player appears in the same place.
      dropSecondTap();
      setContent(undefined);
    },
    changeVersion: (playerId: string) => setContent({ playerId, versions: content?.versions ?? [] }),
  };
}
