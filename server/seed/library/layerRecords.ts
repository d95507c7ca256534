/*
 * Converts a plain list of layers into the document that the editor stores. There the layers are
 * split into sections by kind, while their order in the list lives on in each record's id and
 * order. The small helpers build the values for fills, pictures and fonts that callers put into a
 * layer's fields.
 */
import { cardFontTitles } from '../../../app/editor/model/fonts/fontTable.ts';
import type { Size } from '../../pictures/pictureUrls.ts';
import type { Frame } from '../../pictures/scenes/Poster.ts';

// The records of the editor's stored documents.

export type Section = 'text' | 'editablePlayer' | 'lightPlayer' | 'squad' | 'image' | 'shape';

export interface Layer {
  section: Section;
  frame: Frame;
  /** In degrees. */
  tilt?: number;
  scale?: number;
  fields: object;
}

export const fontWeights = { medium: 1, bold: 2 };

export const solid = (color: string) => ({ type: 'solidColor', color });

export const imageSource = (uri: string) => ({ source: uri, imageSource: { uri }, uri, isLocalFile: false });

export const savedFont = (size: number, weight = fontWeights.bold) => ({
  id: cardFontTitles.condensed,
  title: cardFontTitles.condensed,
  item: weight,
  size,
  alignment: 'center',
  textCase: null,
  useItalic: false,
  current: false,
});

export const rect = ([x, y, width, height]: Frame) => ({ x, y, width, height });

/**
 * The editor's rotation is in radians, so a tilt of 90 becomes about 1.57. Layers without tilt or
 * scale are left upright at their full size.
 */
export function transform({ tilt = 0, scale = 1 }: Pick<Layer, 'tilt' | 'scale'>) {
  return { x: 0, y: 0, scale, rotation: (tilt * Math.PI) / 180, scaleX: 1, scaleY: 1, dragging: false };
}

/**
 * The layer's own fields are spread last and can therefore replace any of the defaults.
 */
function layerRecord(layer: Layer, index: number, panel: Size) {
  return {
    id: String(index),
    order: index,
    frame: rect(layer.frame),
    trans: transform(layer),
    panel,
    inset: { width: 2, height: 2 },
    enableDrag: true,
    enableScale: true,
    enableRotation: true,
    enableTap: true,
    borders: false,
    minScale: 0.1,
    maxScale: 10,
    ...layer.fields,
  };
}

/** `layers` are sorted from bottom to top. */
export function editorDocument(paneSize: Size, background: object, layers: Layer[]) {
  // The index is that of the whole list and not of the section. With an image, a text and another
  // image, the images get 0 and 2 and the text 1, which keeps the text between them.
  const section = (name: Section) => ({
    items: layers.flatMap((layer, index) =>
      layer.section === name ? [layerRecord(layer, index, paneSize)] : [],
    ),
  });
  // The ids in use end at one less than the number of layers, so this number is the next free one.
  return {
    paneSize,
    background: { background },
    id: { id: layers.length, order: layers.length },
    text: section('text'),
    editablePlayer: section('editablePlayer'),
    lightPlayer: section('lightPlayer'),
    squad: section('squad'),
    image: section('image'),
    shape: section('shape'),
    utf16: '🙂',
  };
}
