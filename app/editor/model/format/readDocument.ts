import { z } from 'zod';

import type { Size } from '../../../core/geometry';
import { windowSize } from '../../../platform/device/windowSize';
import { IdStore } from '../IdStore';
import type { DocumentContent, LayerKind, LayerRecord } from '../layers';
import { panelOfCard, panelOfRatio } from '../newPost';
import { resizePanelForItem } from './resize';
import * as saved from './savedForm';

/** The documents of every version have these. What lacks one is no document. */
const oldestSection = <Item extends z.ZodType>(item: Item) => z.object({ items: z.array(item) });

/** For every kind that came later: stored documents don't know it. */
const section = <Item extends z.ZodType>(item: Item) => oldestSection(item).default({ items: [] });

/** Of layers with the same order, the one of a later section lies in front. */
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

/** A document on the panel that its ratio has on this device. Throws when it isn't one. */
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

/** The lowest first. Layers that share an order couldn't be swapped, and those that share an id would move together. */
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
