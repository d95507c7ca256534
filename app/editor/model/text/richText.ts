import type { Size } from '../../../core/geometry';
import { identityTransform, type Point } from '../geometry';
import type { TextDraggable } from '../layers';
import { measureText } from './typesetting';

export type RichText = Omit<TextDraggable, 'id' | 'order'>;

export interface RichTextSettings
  extends Pick<RichText, 'text' | 'font' | 'fill'>, Partial<Pick<RichText, 'highlight' | 'tag' | 'trans'>> {
  /** The room that it has. Its frame is as large as its lines. */
  width: number;
  /** The frame's top left corner. */
  place(size: Size): Point;
  /** Without it only the first line is measured. */
  multiline?: boolean;
}

/** A measured text, or none for an empty one. Rejects when its font can't be loaded. */
export async function richText(settings: RichTextSettings): Promise<RichText | undefined> {
  const { width, place, multiline, trans = identityTransform(), ...fields } = settings;
  if (!fields.text) return undefined;
  const font = fields.font.clone();
  const size = await measureText(fields.text, font, width, multiline ? undefined : 1);
  const { x, y } = place(size);
  return { ...fields, kind: 'text', font, trans, frame: { x, y, ...size } };
}
