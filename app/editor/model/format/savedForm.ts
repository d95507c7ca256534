// Validates the records of a stored document, which may come from any user. If a size or a position is
// missing, reading fails. An invalid colour, font or other decoration falls back to a default.
import { z } from 'zod';

import { RemoteImage } from '../../../core/media/RemoteImage';
import { type Background, defaultBackground } from '../backgrounds';
import { deserializeFont } from '../fonts/FontItem';
import { identityTransform, limitedValue } from '../geometry';
import { defaultImage, type ImageSource, serializableImage } from '../imageSources';
import { type DraggableItem, type LayerKind, MAX_BORDER_WIDTH, type RecordOf } from '../layers';
import { backgroundShapeIds } from '../text/textBackgrounds';
import { player, squadCard } from './savedPlayer';

/** Pass this to every `parse`. Otherwise zod first compiles a parser, which blocks a phone for 250 ms. */
export const uncompiled = { jitless: true };

export const optional = <Type extends z.ZodType>(type: Type) => type.optional().catch(undefined);
const flag = (fallback: boolean) => z.boolean().catch(fallback);
export const name = z.union([z.string(), z.number()]).transform(String);
/** If a picture isn't an asset, some documents hold its path, its URL or a player's name here. */
export const assetId = optional(z.string().regex(/^[\w:-]{1,200}$/));

const within = (min: number, max: number) => z.number().transform((value) => limitedValue(value, max, min));

// Far more than gestures can reach. Larger numbers would stall Skia, or become infinity in a draft.
const MAX_POINTS = 100_000;
const MAX_SCALE = 100;
const MAX_FONT_SIZE = 1000;
const MAX_RATIO = 20;
const place = within(-MAX_POINTS, MAX_POINTS);
const length = z.number().nonnegative().pipe(within(0, MAX_POINTS));
const scale = within(-MAX_SCALE, MAX_SCALE).catch(1);

const side = z.number().min(10).max(MAX_POINTS);
export const size = z
  .object({ width: side, height: side })
  .refine(({ width, height }) => Math.max(width / height, height / width) <= MAX_RATIO);
export const rect = z.object({ x: place, y: place, width: length, height: length });

export const transform = z
  .object({
    x: place.catch(0),
    y: place.catch(0),
    scale,
    rotation: place.catch(0),
    scaleX: scale,
    scaleY: scale,
  })
  .transform((saved) => ({ ...saved, dragging: false }))
  .catch(identityTransform);

const imageSource = z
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
      direction: within(-360, 360).catch(0),
      colors: optional(z.array(z.string()).min(2)),
    }),
  }),
  z.object({
    type: z.enum(['localImage', 'remoteImage']),
    source: imageSource,
    color: optional(z.string()),
    assetId,
  }),
]);

export const background = someBackground.catch(defaultBackground);

export const font = z
  .object({
    title: optional(z.string()),
    item: optional(z.int()),
    useItalic: optional(z.boolean()),
    size: optional(z.number().positive().max(MAX_FONT_SIZE)),
    alignment: optional(z.enum(['left', 'center', 'right', 'auto', 'justify'])),
    textCase: optional(z.enum(['upper', 'capitalize', 'lower'])),
  })
  .catch({})
  .transform(deserializeFont);

const border = z.object({ color: z.string(), width: within(0, MAX_BORDER_WIDTH) });

const shadow = z.object({
  color: z.string(),
  offsetX: within(-100, 100),
  offsetY: within(-100, 100),
  opacity: within(0, 100),
  blur: within(0, 10),
});

const draggableItem = {
  id: name,
  order: place.catch(0),
  frame: rect,
  trans: transform,
  tag: optional(z.string()),
  hasCopilot: optional(z.boolean()),
  opacity: optional(z.number().min(0).max(1)),
  border: optional(border),
  shadow: optional(shadow),
} satisfies Record<keyof DraggableItem, z.ZodType>;

type OwnField<Kind extends LayerKind> = Exclude<keyof RecordOf<Kind>, keyof DraggableItem | 'kind'>;

/** `fields` must list all fields of a kind, also the optional ones: reading drops all others. */
const layer = <Kind extends LayerKind, Fields extends Record<OwnField<Kind>, z.ZodType>>(
  kind: Kind,
  fields: Fields,
) =>
  z.object({
    // Stored layers have no `kind`. It follows from their section.
    kind: z.literal(kind).catch(kind),
    ...draggableItem,
    /** The size of the panel that the frame belongs to. */
    panel: optional(size),
    ...fields,
  });

export const textLayer = layer('text', {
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
  maxLines: optional(z.int32().positive()),
});

export const imageLayer = layer('image', {
  source: imageSource,
  type: z.string().catch('asset'),
  imageId: assetId,
  tintColor: optional(z.string()),
});

export const shapeLayer = layer('shape', { type: z.string(), fill: background });

export const playerLayer = layer('lightPlayer', {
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

export const editablePlayerLayer = layer('editablePlayer', {
  source: imageSource,
  playerEditor: z.unknown(),
  player,
  tinyCard: optional(z.boolean()),
  infoDisabled: flag(true),
});

export const squadLayer = layer('squad', {
  squad: z.looseObject({
    formation: z.string().catch('433'),
    cards: z.array(squadCard),
    newChemistry: optional(z.boolean()),
    managerNation: optional(z.string()),
    managerLeague: optional(z.string()),
  }),
  squadId: optional(z.string()),
  smallCard: flag(true),
  sizeMultiplier: z.number().min(0.5).max(2).catch(1),
  showManager: flag(false),
  hideChemistry: flag(false),
  hidePositions: flag(false),
  transparentBackground: flag(false),
});
