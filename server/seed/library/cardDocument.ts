/*
 * Turns a player into an editor document in which each part of the card is a layer of its own. The
 * helpers picture and label make the layers, and editorDocument puts them into the stored form.
 * Positions and sizes are shares of the card's width or height, so the layout follows when the
 * card's size changes.
 */
import type { PlayerList } from '../../../app/api/generated/playerFragments.ts';
import { chemistryPicture, clubPicture, flagPicture, leaguePicture } from '../../pictures/pictureUrls.ts';
import { posterLine, type Frame } from '../../pictures/scenes/Poster.ts';
import { editorDocument, fontWeights, imageSource, savedFont, solid, type Layer } from './layerRecords.ts';
import { CARD_RATIO } from './posters.ts';

const W = 360;
const H = W / CARD_RATIO;

/**
 * Each row has the player's field, the printed name and the part used in tags. The last differs
 * from the field in places, as with 'passing' and 'pass'.
 */
const stats = [
  ['pace', 'PAC', 'pace'],
  ['shooting', 'SHO', 'shooting'],
  ['passing', 'PAS', 'pass'],
  ['dribbling', 'DRI', 'dribbling'],
  ['defending', 'DEF', 'defence'],
  ['physical', 'PHY', 'physical'],
] as const;

/**
 * Without a part this gives undefined, and spreading that adds no tag. The card's background is
 * such a layer.
 */
const tagged = (part: string | undefined) => part && { tag: `player-${part}` };

function picture(part: string | undefined, url: string, imageId: string, frame: Frame): Layer {
  return {
    section: 'image',
    frame,
    fields: { source: imageSource(url), type: 'asset', imageId, ...tagged(part) },
  };
}

/** The same text scaling as on the editor's own cards. */
const lettering = { scale: 0.92, lift: 0.05 };

type Column = [x: number, width: number];

function label(
  part: string,
  text: string,
  [x, width]: Column,
  y: number,
  size: number,
  color: string,
  weight: number,
): Layer {
  const fontSize = size * H * lettering.scale;
  const height = fontSize * posterLine.height;
  // The frame is centred on this line, so another line height doesn't move the text. For the
  // rating, the middle is at 0.2 + 0.09 * 0.45 = 0.2405 of the card's height.
  const middle = (y + size * (0.5 - lettering.lift)) * H;
  return {
    section: 'text',
    frame: [x, middle - height / 2, width, height],
    fields: { text, font: savedFont(fontSize, weight), fill: solid(color), ...tagged(part) },
  };
}

/** The document of an editable card, for an outfield player of the newer generation with a square face. */
export function cardDocument(player: PlayerList) {
  const { image, season, textColor, topTextColor } = player.playerVersion;
  const { medium, bold } = fontWeights;
  // Only some designs have a colour of their own for the rating and position. The others use the
  // general text colour.
  const top = topTextColor ?? textColor;
  const ratingColumn: Column = [0.04 * H, 0.2 * H];
  // Step 0 is centred on the card, -1 is to its left and 1 to its right. The steps are wider than
  // a badge, which leaves a gap of 0.0195 of the height.
  const badge = (step: number): Frame => [
    (W - 0.065 * H) / 2 + step * 0.0845 * H,
    0.82 * H,
    0.065 * H,
    0.065 * H,
  ];

  // The list runs from bottom to top, so the card's background must stay first or it would cover
  // the other layers.
  return editorDocument({ width: W, height: H }, solid('transparent'), [
    picture(undefined, `/pictures/cards/${season}/regular/${image}.png`, image, [0, 0, W, H]),
    picture('image', player.avatar!, image, [0.195 * W, 0.1855 * W, 0.7 * W, 0.7 * W]),
    label('rating', String(player.rating), ratingColumn, 0.2, 0.09, top, bold),
    picture('chemistry', chemistryPicture('Kovira').url, 'chemistry', [
      0.0975 * H,
      0.344 * H,
      0.085 * H,
      0.085 * H,
    ]),
    label('position', player.position, ratingColumn, 0.29, 0.045, top, medium),
    picture('nation', flagPicture(player.nation).url, player.nation, badge(-1)),
    picture('club', clubPicture(player.club, season).url, player.club, badge(1)),
    picture('league', leaguePicture(player.league, season).url, player.league, badge(0)),
    ...stats.flatMap(([field, name, part], index) => {
      // Six columns of 0.12 start at 0.14 and end at 0.86 of the width, so both margins are equal.
      // In units, they reach from 50.4 to 309.6.
      const column: Column = [(0.14 + index * 0.12) * W, 0.12 * W];
      return [
        label(`${part}-text`, name, column, 0.71, 0.037, textColor, medium),
        label(`${part}-value`, String(player[field]), column, 0.747, 0.058, textColor, medium),
      ];
    }),
    label('name', player.shortname, [0, W], 0.65, 0.055, textColor, bold),
  ]);
}
