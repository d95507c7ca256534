// Reads the records of a stored document. It may come from anyone, so nothing of it is taken on trust:
// what places a layer must be sound, and what only dresses it falls back.
import { z } from 'zod';

import type { PlayerList } from '../../../api/generated/playerFragments';
import { RemoteImage } from '../../../core/images';
import type { SquadCard } from '../../../squad/model/squadCard';
import { type Background, defaultBackground } from '../backgrounds';
import { deserializeFont } from '../fonts/FontItem';
import { identityTransform } from '../geometry';
import { defaultImage, type ImageSource, serializableImage } from '../imageSources';
import { backgroundShapeIds } from '../text/textBackgrounds';

export const optional = <Type extends z.ZodType>(type: Type) => type.optional().catch(undefined);
const flag = (fallback: boolean) => z.boolean().catch(fallback);
export const name = z.union([z.string(), z.number()]).transform(String);

export const size = z.object({ width: z.number().positive(), height: z.number().positive() });
export const rect = z.object({
  x: z.number(),
  y: z.number(),
  width: z.number().nonnegative(),
  height: z.number().nonnegative(),
});

export const transform = z
  .object({
    x: z.number().catch(0),
    y: z.number().catch(0),
    scale: z.number().catch(1),
    rotation: z.number().catch(0),
    scaleX: z.number().catch(1),
    scaleY: z.number().catch(1),
  })
  .transform((saved) => ({ ...saved, dragging: false }))
  .catch(identityTransform);

export const imageSource = z
  .union([
    z
      .object({ key: z.string().min(1), id: name })
      .transform(({ key, id }): ImageSource => serializableImage(key, id)),
    z.object({ source: z.string().min(1) }).transform(({ source }) => new RemoteImage(source)),
  ])
  .catch(defaultImage);

const someBackground: z.ZodType<Background> = z.discriminatedUnion('type', [
  z.object({ type: z.literal('solidColor'), color: z.string() }),
  z.object({
    type: z.literal('gradientColor'),
    gradient: z.object({
      start: z.string(),
      end: z.string(),
      direction: z.number().catch(0),
      colors: optional(z.array(z.string()).min(2)),
    }),
  }),
  z.object({
    type: z.enum(['localImage', 'remoteImage']),
    source: imageSource,
    color: optional(z.string()),
    assetId: optional(z.string()),
  }),
]);

export const background = someBackground.catch(defaultBackground);

export const font = z
  .object({
    title: optional(z.string()),
    item: optional(z.int()),
    useItalic: optional(z.boolean()),
    size: optional(z.number().positive()),
    alignment: optional(z.enum(['left', 'center', 'right', 'auto', 'justify'])),
    textCase: optional(z.enum(['upper', 'capitalize', 'lower'])),
  })
  .catch({})
  .transform(deserializeFont);

const border = z.object({ color: z.string(), width: z.number().nonnegative() });

/** Only what no card can be drawn without is checked; a custom card's values may be texts. */
export const player = z
  .looseObject({
    id: z.string(),
    season: z.string(),
    playerVersion: z.looseObject({ id: z.string(), image: z.string() }),
    altPositions: z.array(z.looseObject({ id: z.string() })).nullish(),
    playstylePlusList: z.array(z.string()).nullish(),
  })
  .transform((record) => record as unknown as PlayerList);

const draggableItem = z.object({
  id: name,
  order: z.number().catch(0),
  frame: rect,
  trans: transform,
  /** The panel that the frame is measured on. */
  panel: optional(size),
  tag: optional(z.string()),
  opacity: optional(z.number().min(0).max(1)),
  border: optional(border),
  shadow: optional(
    z.object({
      color: z.string(),
      offsetX: z.number(),
      offsetY: z.number(),
      opacity: z.number(),
      blur: z.number(),
    }),
  ),
});

export const textLayer = draggableItem.extend({
  text: z.string(),
  font,
  fill: background,
  highlight: optional(someBackground),
  background: optional(
    z.object({
      shape: z.object({ id: z.enum(backgroundShapeIds), flip: optional(z.boolean()) }),
      fill: background,
      border: optional(border),
    }),
  ),
  maxLines: optional(z.int().positive()),
});

export const imageLayer = draggableItem.extend({
  source: imageSource,
  type: z.string().catch('asset'),
  imageId: name.catch('asset'),
  tintColor: optional(z.string()),
});

export const shapeLayer = draggableItem.extend({ type: z.string(), fill: background });

export const playerLayer = draggableItem.extend({
  infoDisabled: flag(true),
  card: z.object({
    player,
    initialVersion: z.string().catch(''),
    regularImage: flag(true),
    cardLabels: z.record(z.string(), z.string()).catch({}),
    chemistryStyle: z.string().catch('basic'),
    squadCard: flag(false),
    flip: flag(false),
    customAvatar: optional(z.boolean()),
    emptyImage: optional(z.boolean()),
    emptyNation: optional(z.boolean()),
    emptyClub: optional(z.boolean()),
    emptyLeague: optional(z.boolean()),
    emptyPosition: optional(z.boolean()),
    blur: optional(z.boolean()),
  }),
});

export const editablePlayerLayer = draggableItem.extend({
  source: imageSource,
  playerEditor: z.unknown(),
  player,
  tinyCard: optional(z.boolean()),
  infoDisabled: flag(true),
});

const squadCard = z
  .looseObject({ player, position: z.string(), squadPosition: z.string() })
  .transform((record) => record as unknown as SquadCard);

export const squadLayer = draggableItem.extend({
  squad: z.looseObject({
    formation: z.string().catch('433'),
    cards: z.array(squadCard),
    newChemistry: optional(z.boolean()),
    managerNation: optional(z.string()),
    managerLeague: optional(z.string()),
  }),
  squadId: optional(z.string()),
  smallCard: flag(true),
  sizeMultiplier: z.number().positive().catch(1),
  showManager: flag(false),
  hideChemistry: flag(false),
  hidePositions: flag(false),
  transparentBackground: flag(false),
});
