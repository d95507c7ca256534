import { z } from 'zod';

import type { Size } from '../../../core/geometry';
import { windowSize } from '../../../platform/device/windowSize';
import { IdStore } from '../IdStore';
import type { DocumentContent, LayerKind, LayerRecord } from '../layers';
import { panelOfCard, panelOfRatio } from '../newPost';
import { resizePanelForItem } from './resize';
import * as saved from './savedForm';

/** A section that the documents of every version have. Without it, reading fails. */
const oldestSection = <Item extends z.ZodType>(item: Item) => z.object({ items: z.array(item) });

/** A section for a kind that was added later. Older documents don't have it. */
const section = <Item extends z.ZodType>(item: Item) => oldestSection(item).default({ items: [] });

/** If layers have the same order, the one from the later section is in front. */
const sections = {
  squad: oldestSection(saved.squadLayer),
  lightPlayer: section(saved.playerLayer),
  editablePlayer: oldestSection(saved.editablePlayerLayer),
  shape: oldestSection(saved.shapeLayer),
  text: oldestSection(saved.textLayer),
  image: oldestSection(saved.imageLayer),
} satisfies { [Kind in LayerKind]: z.ZodType<{ items: { kind: Kind }[] }> };

const editorDocument = z.object({
  paneSize: saved.size,
  background: z.object({ background: saved.background, flattened: saved.optional(z.boolean()) }),
  ...sections,
});

/** Reads a stored document and resizes it to this device's panel. Throws if `json` isn't a document. */
export function readDocument(
  json: unknown,
  window: Size = windowSize,
  panelFor: typeof panelOfCard = panelOfRatio,
): DocumentContent {
  const { paneSize: savedSize, background, ...kinds } = editorDocument.parse(json, saved.uncompiled);
  const paneSize = panelFor(savedSize.width / savedSize.height, window);
  const layers = Object.values(kinds)
    .map(({ items }) => items)
    .flat()
    .map(({ panel = savedSize, ...item }) => {
      const record =
        item.kind === 'editablePlayer'
          ? { ...item, playerEditor: readDocument(item.playerEditor, window, panelOfCard) }
          : item;
      return resizePanelForItem(record, panel, paneSize);
    });
  return { paneSize, ...background, layers: stacked(layers) };
}

/**
 * Sorts layers from back to front and makes their orders and ids unique. Layers with the same order couldn't
 * be swapped, and layers with the same id would move together.
 */
export function stacked(layers: LayerRecord[]): LayerRecord[] {
  const sorted = [...layers].sort((a, b) => a.order - b.order);
  const tied = new Set(layers.map(({ order }) => order)).size < layers.length;
  const ids = new IdStore(layers);
  return sorted.map((layer, index) => ({
    ...layer,
    order: tied ? index : layer.order,
    id: sorted.findIndex(({ id }) => id === layer.id) < index ? ids.nextId() : layer.id,
  }));
}
