import { ApiClient } from '../../../api/ApiClient';
import { MY_RARITY_QUERY } from '../../../api/documents/designs';
import { logError } from '../../../core/errors/logError';
import type { CardLayer } from '../../model/card/cardLayers';
import { changeDetails } from './cardEdits';

/** Adds the author to a card's design. The players list omits it, so the card would stay locked for them. */
export async function findDesignAuthor(layer: CardLayer): Promise<void> {
  const listed = layer.record.card.player.playerVersion;
  if (listed.access !== 'store') return;
  try {
    const { data } = await ApiClient.getInstance().query({
      query: MY_RARITY_QUERY,
      variables: { text: listed.name, season: listed.season },
      fetchPolicy: 'network-only',
    });
    const playerVersion = data?.versions.find(({ id }) => id === listed.id);
    const stillShown = layer.record.card.player.playerVersion.id === listed.id;
    if (playerVersion && stillShown) changeDetails(layer, { playerVersion });
  } catch (failure) {
    logError("Unable to find a design's author", failure);
  }
}
