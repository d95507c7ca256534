// For tests: one layer of each kind.
import type { PlayerList } from '../../api/generated/playerFragments';
import { RemoteImage } from '../../core/media/RemoteImage';
import { makeDefaultPlayer } from '../../game/tables';
import { createSolidColorBackground, defaultBackground } from './backgrounds';
import { ContentCreatorStore, type NewLayer } from './ContentCreatorStore';
import { makeFontItem } from './fonts/FontItem';
import { allFonts } from './fonts/fontTable';
import type { LayerKind } from './layers';

export const testDocument = (width = 400, height = 600) =>
  new ContentCreatorStore({ paneSize: { width, height }, background: defaultBackground, layers: [] });

export const testPlayer = (id = '7'): PlayerList => ({ ...makeDefaultPlayer('Mira'), id });

const frame = { x: 30, y: 60, width: 90, height: 120 };
const fill = createSolidColorBackground('#FF0000');
const source = new RemoteImage('https://pictures.test/ball.png');
const image = { kind: 'image', frame, source, type: 'asset', imageId: 'ball' } as const;

function cardDocument() {
  const document = testDocument(400, 560);
  document.add({ ...image, imageId: 'art' });
  return document.content;
}

export const testLayers: { [Kind in LayerKind]: NewLayer<Kind> } = {
  text: {
    kind: 'text',
    frame,
    text: 'Goal 🙂',
    fill,
    font: makeFontItem(allFonts[1]!.family, 28, 'left', 'upper'),
  },
  image,
  shape: { kind: 'shape', frame, type: 'star', fill },
  lightPlayer: {
    kind: 'lightPlayer',
    frame,
    infoDisabled: true,
    card: {
      player: testPlayer(),
      initialVersion: 'gold_rare',
      regularImage: true,
      cardLabels: {},
      chemistryStyle: 'Kovira',
      squadCard: false,
      flip: true,
      emptyLeague: true,
    },
  },
  editablePlayer: {
    kind: 'editablePlayer',
    frame,
    source,
    player: testPlayer('9'),
    playerEditor: cardDocument(),
    infoDisabled: true,
  },
  squad: {
    kind: 'squad',
    frame,
    squad: { formation: '442', cards: [], newChemistry: true },
    smallCard: true,
    sizeMultiplier: 1,
    showManager: false,
    hideChemistry: false,
    hidePositions: true,
    transparentBackground: false,
  },
};
