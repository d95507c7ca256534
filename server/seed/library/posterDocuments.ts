import type { Database } from '../../base/Database.ts';
import { clubPicture, editorBackground, sticker } from '../../pictures/pictureUrls.ts';
import { posterPanel, type Frame, type Poster, type PosterLayer } from '../../pictures/scenes/Poster.ts';
import { addCardPicture } from '../../pictures/scenes/storedScenes.ts';
import { assetId } from './addAssets.ts';
import { cardDocument } from './cardDocument.ts';
import type { Cast } from './cast.ts';
import {
  editorDocument,
  imageSource,
  rect,
  savedFont,
  solid,
  transform,
  type Layer,
} from './layerRecords.ts';

/** The editor renders a player card with this width, and scales it down. */
const CARD_LAYER_WIDTH = 429.32;

function assetOf(layer: Extract<PosterLayer, { kind: 'sticker' | 'crest' }>) {
  const [{ url }, imageId] =
    layer.kind === 'sticker'
      ? [sticker(layer.sticker), assetId('stickers', layer.sticker)]
      : [clubPicture(layer.club), assetId('clubs', layer.club)];
  return { source: imageSource(url), type: 'asset', imageId };
}

function scaledCard([x, y, width, height]: Frame): Pick<Layer, 'frame' | 'scale'> {
  const scale = width / CARD_LAYER_WIDTH;
  const [fullWidth, fullHeight] = [width / scale, height / scale];
  return {
    scale,
    frame: [x + (width - fullWidth) / 2, y + (height - fullHeight) / 2, fullWidth, fullHeight],
  };
}

/** The first layer of each kind has the guided tour for that kind, as in the editor. */
const withTours = (layers: Layer[]): Layer[] =>
  layers.map((layer) => {
    const hasCopilot = layer === layers.find(({ section }) => section === layer.section) || undefined;
    return { ...layer, fields: { ...layer.fields, hasCopilot } };
  });

function toLayer(db: Database, cast: Cast, layer: PosterLayer): Layer {
  const placed = { frame: layer.frame, tilt: layer.tilt };
  switch (layer.kind) {
    case 'text':
      return {
        ...placed,
        section: 'text',
        fields: { text: layer.text, font: savedFont(layer.size), fill: solid(layer.color) },
      };
    case 'shape':
      return {
        ...placed,
        section: 'shape',
        fields: { type: layer.shape, fill: solid(layer.color), opacity: layer.opacity, minScale: 0.2 },
      };
    case 'sticker':
    case 'crest':
      return { ...placed, section: 'image', fields: assetOf(layer) };
    case 'card': {
      const player = cast.stars[layer.star]!;
      const card = {
        player,
        initialVersion: player.version,
        regularImage: true,
        cardLabels: {},
        chemistryStyle: 'Kovira',
        flip: false,
        squadCard: false,
      };
      const fields = { card, isAvatarEditMode: false, infoDisabled: true, opacity: 1, maxScale: 2 };
      return { ...placed, ...scaledCard(layer.frame), section: 'lightPlayer', fields };
    }
    case 'editableCard': {
      const player = cast.stars[layer.star]!;
      const source = imageSource(addCardPicture(db, cast.scene.stars[layer.star]!));
      const fields = {
        player,
        source,
        playerEditor: cardDocument(player),
        infoDisabled: true,
        opacity: 1,
        inset: undefined,
      };
      return { ...placed, section: 'editablePlayer', fields };
    }
    case 'squad': {
      const hidden = {
        showManager: false,
        hideChemistry: true,
        hidePositions: true,
        transparentBackground: false,
      };
      const fields = { squad: cast.squad, smallCard: true, sizeMultiplier: 1, maxScale: 1, ...hidden };
      return { ...placed, section: 'squad', fields };
    }
  }
}

export function posterDocument(db: Database, cast: Cast, { background, layers }: Poster) {
  const picture = {
    type: 'remoteImage',
    source: imageSource(editorBackground(background).url),
    assetId: assetId('backgrounds', background),
  };
  return editorDocument(posterPanel, picture, withTours(layers.map((layer) => toLayer(db, cast, layer))));
}

/** A document in the format of the app's first versions. It contains only a poster's texts and pictures. */
export function oldPosterDocument({ background, layers }: Poster) {
  const numbered = layers.map((layer, order) => ({
    layer,
    entry: { id: String(order), order, frame: rect(layer.frame) },
  }));
  const texts = numbered.flatMap(({ layer, entry }) =>
    layer.kind === 'text'
      ? [{ ...entry, text: layer.text, font: savedFont(layer.size), color: layer.color }]
      : [],
  );
  const images = numbered.flatMap(({ layer, entry }) =>
    layer.kind === 'sticker' || layer.kind === 'crest' ? [{ ...entry, ...assetOf(layer) }] : [],
  );
  const transformsOf = (entries: { id: string; order: number }[]) =>
    Object.fromEntries(entries.map(({ id, order }) => [id, transform(layers[order]!)]));
  return {
    paneSize: posterPanel,
    background: { currentColor: { source: { source: editorBackground(background).url } } },
    id: { id: layers.length, order: layers.length },
    text: { texts, transforms: transformsOf(texts) },
    player: { players: [], transforms: {} },
    image: { images, transforms: transformsOf(images) },
  };
}
