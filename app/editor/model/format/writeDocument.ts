import type { Size } from '../../../core/geometry';
import { IdStore } from '../IdStore';
import type { DocumentContent, LayerKind, LayerRecord } from '../layers';
import { layersOf } from '../usedInDocument';

// The format requires these in every layer. Their values are always the same, and reading ignores them.
const fixedFields = {
  inset: { width: 2, height: 2 },
  enableDrag: true,
  enableScale: true,
  enableRotation: true,
  enableTap: true,
  borders: false,
  minScale: 0.1,
  maxScale: 10,
};

function writeLayer(layer: LayerRecord, panel: Size): object {
  const { kind: _kind, ...fields } = layer;
  const nested = layer.kind === 'editablePlayer' && { playerEditor: writeDocument(layer.playerEditor) };
  const font = layer.kind === 'text' && { font: layer.font.serialize() };
  // Other versions of the app report every picture's id as used, so none may be missing. Reading drops this
  // one.
  const imageId = layer.kind === 'image' && { imageId: layer.imageId ?? 'no asset' };
  return { ...fixedFields, ...fields, ...nested, ...font, ...imageId, panel };
}

/** The stored format of a template, a draft or a custom card, ready for `JSON.stringify`. */
export function writeDocument(content: DocumentContent) {
  const { paneSize, background, layers, flattened } = content;
  const section = (kind: LayerKind) => ({
    items: layersOf(content, kind).map((layer) => writeLayer(layer, paneSize)),
  });
  const sections = {
    text: section('text'),
    editablePlayer: section('editablePlayer'),
    lightPlayer: section('lightPlayer'),
    squad: section('squad'),
    image: section('image'),
    shape: section('shape'),
  } satisfies Record<LayerKind, object>;
  return {
    paneSize,
    background: { background, flattened },
    id: new IdStore(layers).serialize(),
    ...sections,
    utf16: '🙂',
  };
}
