import type { PlayerList } from '../../api/generated/playerFragments';
import { isPicture } from './backgrounds';
import type { DocumentContent, LayerKind, RecordOf } from './layers';

export const layersOf = <Kind extends LayerKind>({ layers }: DocumentContent, kind: Kind) =>
  layers.filter((layer): layer is RecordOf<Kind> => layer.kind === kind);

const imageIds = (content: DocumentContent) =>
  layersOf(content, 'image').flatMap(({ imageId }) => imageId ?? []);

/**
 * The ids of the assets in a document. Posts and templates report them, and the library ranks assets by use.
 */
export function usedAssets(content: DocumentContent): string[] {
  const { background } = content;
  return [
    ...(isPicture(background) && background.assetId ? [background.assetId] : []),
    ...imageIds(content),
    ...layersOf(content, 'editablePlayer').flatMap(({ playerEditor }) => imageIds(playerEditor)),
  ];
}

export const isAmong =
  (players: PlayerList[] = []) =>
  ({ id, season }: PlayerList): boolean =>
    players.some((other) => other.id === id && other.season === season);

const distinct = (players: PlayerList[]) =>
  players.filter((player, index) => !isAmong(players.slice(0, index))(player));

/** The players that a post suggests as tags. */
export function usedPlayers(content: DocumentContent): PlayerList[] {
  return [
    ...distinct(layersOf(content, 'editablePlayer').map(({ player }) => player)),
    ...distinct(layersOf(content, 'lightPlayer').map(({ card }) => card.player)),
  ];
}
