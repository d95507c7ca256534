/*
 * Opens the route's pack on mount, then loads the squad and passes its unassigned cards, with the
 * actions on them, to the list. The opening comes first, and the query starts only when it has
 * ended. A successful opening shows the best card on its own screen if this one still has the
 * focus. The screen closes when no card is left or the opening fails.
 */
import { useApolloClient, useQuery } from '@apollo/client/react';
import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { OPEN_PACK, UNASSIGNED_CARDS } from '../../api/documents/fantasyPacks';
import type { ScreenProps } from '../../core/navigation/feature';
import { leave, navigate, push } from '../../core/navigation/navigate';
import { FeedNavigatorNodes, SquadNavigatorNodes } from '../../core/navigation/routes';
import { tr } from '../../i18n/tr';
import { Empty, LoaderPlaceholder, LoadFailure } from '../../ui';
import { Pack } from './Pack';
import { packActions, showPackFailure } from './packActions';
import { unassignedCards } from './unassignedCards';

/** Opens the route's pack, if there is one, and lists the cards that the user still has to place or sell. */
export function PackContainer({ navigation, route }: ScreenProps<'pack'>) {
  const { squadId, packId, platform } = route.params;
  const client = useApolloClient();
  // Starts as true for a route with a pack, so that even the first render skips the query.
  const [opening, setOpening] = useState(packId !== undefined);
  const [busy, setBusy] = useState(false);
  // Skipped while the pack opens: a late response from before the opening would remove the new cards again.
  const { data, loading, error, refetch } = useQuery(UNASSIGNED_CARDS, {
    variables: { squadId },
    fetchPolicy: 'cache-and-network',
    skip: opening,
  });
  const goBack = () => leave(navigation);

  // In development, React's strict mode runs effects twice, and the second run must not send the
  // mutation again.
  const started = useRef(false);
  const open = useEffectEvent(async () => {
    if (packId === undefined || started.current) return;
    started.current = true;
    try {
      const response = await client.mutate({ mutation: OPEN_PACK, variables: { squadId, packId } });
      // The first card counts as the best, so the order of `unassignedCards` matters here.
      const [best] = unassignedCards(response.data?.squad.cards ?? []);
      if (!best) goBack();
      else if (navigation.isFocused())
        navigate(navigation, FeedNavigatorNodes.BestPackPlayer, { player: best.player });
    } catch (failure) {
      showPackFailure(failure);
      goBack();
    }
    setOpening(false);
  });
  useEffect(() => void open(), []);

  const squad = data?.squad[0];
  if (opening || busy || loading) return <LoaderPlaceholder />;
  // An error replaces the list only if there is no squad to show.
  if (!squad && error)
    return <LoadFailure message={tr('errors.tryAgain')} onRetry={() => refetch().catch(showPackFailure)} />;
  if (!squad) return <Empty title={tr('notFound.squad.title')} subtitle={tr('notFound.squad.subtitle')} />;
  return (
    <Pack
      {...packActions({ client, squad, platform, setBusy, onEmptied: goBack })}
      platform={platform}
      onDetails={({ player: { id, season, fullname } }) =>
        push(navigation, SquadNavigatorNodes.PlayerDetails, { id, season, fullname, platform })
      }
    />
  );
}
