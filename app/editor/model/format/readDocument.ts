import { z } from 'zod';

import type { Size } from '../../../core/geometry';
import { windowSize } from '../../../platform/device/windowSize';
import { IdStore } from '../IdStore';
import type { DocumentContent, LayerRecord } from '../layers';
import { panelOfCard, panelOfRatio } from '../newPost';
import { resizePanelForItem } from './resize';
import * as saved from './savedForm';

const section = <Item extends z.ZodType>(item: Item) => z.object({ items: z.array(item) });

const editorDocument = z.object({
  paneSize: saved.size,
  background: z.object({ background: saved.background, flattened: saved.optional(z.boolean()) }),
  text: section(saved.textLayer),
  editablePlayer: section(saved.editablePlayerLayer),
  lightPlayer: section(saved.playerLayer).default({ items: [] }),
  squad: section(saved.squadLayer),
  image: section(saved.imageLayer),
  shape: section(saved.shapeLayer),
});

/** A document on the panel that its ratio has on this device. Throws when it isn't one. */
export function readDocument(
  json: unknown,
  window: Size = windowSize,
  panelFor: typeof panelOfCard = panelOfRatio,
): DocumentContent {
  const document = editorDocument.parse(json, saved.uncompiled);
  const paneSize = panelFor(document.paneSize.width / document.paneSize.height, window);

  // Of layers with the same order, the later one here lies in front.
  const layers = [
    ...document.squad.items.map((item) => ({ ...item, kind: 'squad' as const })),
    ...document.lightPlayer.items.map((item) => ({ ...item, kind: 'lightPlayer' as const })),
    ...document.editablePlayer.items.map((item) => ({
      ...item,
      kind: 'editablePlayer' as const,
      playerEditor: readDocument(item.playerEditor, window, panelOfCard),
    })),
    ...document.shape.items.map((item) => ({ ...item, kind: 'shape' as const })),
    ...document.text.items.map((item) => ({ ...item, kind: 'text' as const })),
    ...document.image.items.map((item) => ({ ...item, kind: 'image' as const })),
  ].map(({ panel = document.paneSize, ...record }) => resizePanelForItem(record, panel, paneSize));

  return { paneSize, ...document.background, layers: stacked(layers) };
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
