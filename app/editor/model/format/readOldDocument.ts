// Reads the document format of older app versions. Templates and files in this format still exist. It is
// never written.
import { z } from 'zod';

import { logError } from '../../../core/errors/logError';
import type { Size } from '../../../core/geometry';
import { RemoteImage } from '../../../core/media/RemoteImage';
import { urls } from '../../../platform/backend/urls';
import { createLocalImageBackground, createSolidColorBackground, defaultBackground } from '../backgrounds';
import { makeCardContentCreator } from '../customCard/cardCreators';
import { newFrame, type Transform } from '../geometry';
import type { DocumentContent, LayerRecord } from '../layers';
import { panelOfRatio } from '../newPost';
import { measureText } from '../text/typesetting';
import { stacked } from './readDocument';
import { resizePanelForItem } from './resize';
import * as saved from './savedForm';
import { player as savedPlayer } from './savedPlayer';

const { optional } = saved;

/**
 * A missing or invalid frame fails the whole read, while a bad order or transform falls back. Ids
 * become strings, so a numeric id 1 matches the key "1" in `transforms`.
 */
const entry = z.object({
  id: saved.name,
  order: optional(z.number()),
  frame: saved.rect,
  trans: saved.transform,
});
const textEntry = entry.extend({
  text: z.string().catch(''),
  font: saved.font,
  color: z.string().catch('black'),
});
/**
 * An invalid player leaves `card` undefined, so only that entry is dropped and the read goes on.
 */
const playerEntry = entry.extend({
  card: optional(z.object({ player: savedPlayer, regularImage: optional(z.boolean()) })),
});
const picture = optional(z.object({ source: z.string().min(1) }));
const imageEntry = entry.extend({
  source: picture,
  type: z.string().catch('asset'),
  imageId: saved.assetId,
});
const transforms = z.record(z.string(), saved.transform).catch({});

/**
 * The defaults apply only to sections that are absent. One that is present must have its list.
 */
const oldDocument = z.object({
  paneSize: saved.size,
  background: optional(z.object({ currentColor: z.object({ source: picture }) })),
  text: z.object({ texts: z.array(textEntry), transforms }).default({ texts: [], transforms: {} }),
  player: z.object({ players: z.array(playerEntry), transforms }).default({ players: [], transforms: {} }),
  image: z.object({ images: z.array(imageEntry), transforms }).default({ images: [], transforms: {} }),
  lightPlayer: z.object({ items: z.array(saved.playerLayer) }).default({ items: [] }),
});

/**
 * Entries stay unchecked here, so a document with damaged entries still counts as old. Parsing it
 * then decides whether it can be read.
 */
const list = z.array(z.unknown());
const oldLists = z.union([
  z.object({ text: z.object({ texts: list }) }),
  z.object({ player: z.object({ players: list }) }),
  z.object({ image: z.object({ images: list }) }),
]);

/** Checks the lists, because a template's `version` isn't reliable. */
export const hasOldLayout = (json: unknown): boolean => oldLists.safeParse(json, saved.uncompiled).success;

const OLD_CARD_SCALE = 0.9;

type Placed<Entry extends z.ZodType> = z.output<Entry> & { order: number };

/**
 * Measures at the old panel's scale, before resizing multiplies both the frame and the font size.
 * If measuring fails, the text keeps its old frame size, so one text can't make the whole read
 * reject.
 */
async function readText({ color, ...text }: Placed<typeof textEntry>): Promise<LayerRecord | undefined> {
  if (!text.text) return undefined;
  const size = await measureText(text.text, text.font, text.frame.width).catch((failure: unknown) => {
    logError('Unable to measure a text of an old document', failure);
    return text.frame;
  });
  return {
    ...text,
    kind: 'text',
    frame: newFrame(text.frame, size),
    fill: createSolidColorBackground(color),
  };
}

/** The old format has no picture of the card, so a blank card is shown until the user edits it. */
async function readCard({ card, ...place }: Placed<typeof playerEntry>): Promise<LayerRecord | undefined> {
  if (!card) return undefined;
  const placeholder = card.regularImage ? 'legacyTinyCard' : 'legacyCard';
  return {
    ...place,
    kind: 'editablePlayer',
    trans: { ...unstretched(place.trans), scale: place.trans.scale * OLD_CARD_SCALE },
    source: new RemoteImage(`${urls.pictures}/assets/${placeholder}.png`),
    playerEditor: await makeCardContentCreator(card.player),
    player: card.player,
    infoDisabled: true,
    opacity: 1,
  };
}

async function readImage({ source, ...image }: Placed<typeof imageEntry>): Promise<LayerRecord | undefined> {
  if (!source) return undefined;
  return {
    ...image,
    kind: 'image',
    source: new RemoteImage(source.source),
    trans: unstretched(image.trans),
  };
}

/**
 * Resets a stretch or a mirroring, such as a scaleX of -1, but keeps scale, position and rotation.
 * Texts don't pass through here and keep theirs.
 */
const unstretched = (trans: Transform): Transform => ({ ...trans, scaleX: 1, scaleY: 1 });

/** Rejects if `json` isn't a document. Drops squads, and entries that have nothing to show. */
export async function readOldDocument(
  json: unknown,
  panelFor: (ratio: number) => Size = panelOfRatio,
): Promise<DocumentContent> {
  const {
    text,
    player,
    image,
    lightPlayer,
    background,
    paneSize: oldPanel,
  } = oldDocument.parse(json, saved.uncompiled);
  // Parsing has refused sides below 10, so this can't divide by zero.
  const paneSize = panelFor(oldPanel.width / oldPanel.height);

  const all = [...text.texts, ...player.players, ...image.images, ...lightPlayer.items];
  // Entries without an order go in front of all stored orders: if the highest is 3, they get 4, 5
  // and so on. The -1 makes the count start at 0 if no order is stored.
  let nextOrder = Math.max(-1, ...all.flatMap(({ order }) => order ?? [])) + 1;
  // A listed transform replaces the entry's own as a whole; the two aren't merged. `hasOwn` keeps
  // an id such as "constructor" from finding an inherited member.
  const placed = <Entry extends z.output<typeof entry>>(entries: Entry[], moved: Record<string, Transform>) =>
    entries.map((item) => ({
      ...item,
      order: item.order ?? nextOrder++,
      trans: Object.hasOwn(moved, item.id) ? moved[item.id]! : item.trans,
    }));

  // Orders are handed out while this array is built, before any conversion is awaited. Among
  // entries without an order, texts therefore get the lowest, then players, then pictures,
  // whichever conversion finishes first.
  const converted = await Promise.all([
    ...placed(text.texts, text.transforms).map(readText),
    ...placed(player.players, player.transforms).map(readCard),
    ...placed(image.images, image.transforms).map(readImage),
  ]);
  // A light card may carry the panel that its frame belongs to. The converted layers are all
  // placed on the document's old panel.
  const layers = [
    ...lightPlayer.items.map(({ panel = oldPanel, ...card }) => resizePanelForItem(card, panel, paneSize)),
    ...converted.flatMap((layer) => (layer ? [resizePanelForItem(layer, oldPanel, paneSize)] : [])),
  ];

  const backgroundUri = background?.currentColor.source?.source;
  // `stacked` has to come last, because it may replace a repeated id, and the listed transforms
  // are looked up by the stored ids.
  return {
    paneSize,
    background: backgroundUri ? createLocalImageBackground(backgroundUri) : defaultBackground,
    layers: stacked(layers),
  };
}
