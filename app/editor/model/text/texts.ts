// The edits of a text layer. Those that measure the text reject if a font can't be loaded, and change
// nothing.
import type { Size } from '../../../core/geometry';
import { createSolidColorBackground } from '../backgrounds';
import { alphaOf, lightnessOf } from '../colors';
import type { ContentCreatorStore } from '../ContentCreatorStore';
import type { Layer } from '../DraggableItemStore';
import type { FontItem, TextAlignment } from '../fonts/FontItem';
import { centerRect, newFrame, type Rect } from '../geometry';
import type { TextBackground, TextDraggable } from '../layers';
import { contentFrame, frameAround } from './textBackgrounds';
import type { TextStyle } from './textStyles';
import { measureInFont, measureText, withSize } from './typesetting';

type TextLayer = Layer<'text'>;
type Framed = Pick<TextDraggable, 'frame' | 'background'>;

/** Lighter letters can't be read on white. */
const MAX_LIGHTNESS_ON_WHITE = 0.59;

function firstTextBackground({ fill }: TextDraggable): TextBackground {
  const isLight =
    fill.type === 'solidColor' &&
    alphaOf(fill.color) > 0 &&
    lightnessOf(fill.color) >= MAX_LIGHTNESS_ON_WHITE;
  const [fillColor, borderColor] = isLight ? ['black', 'white'] : ['white', 'black'];
  return {
    shape: { id: 'RoundedRect' },
    fill: createSolidColorBackground(fillColor),
    border: { color: borderColor, width: 2 },
  };
}

/** The box around the lines, without the margins of a background. */
export const textBox = ({ frame, background }: Framed): Rect => contentFrame(frame, background?.shape);

function latestItemColor(document: ContentCreatorStore): string | undefined {
  const fill = document.items('text').at(-1)?.record.fill;
  // Transparent letters are visible only by an outline, which a new text doesn't have.
  return fill?.type === 'solidColor' && alphaOf(fill.color) > 0 ? fill.color : undefined;
}

/**
 * Adds a text in the middle of the panel, in the current font. `ink` is used if the newest text has no
 * colour.
 */
export async function makeText(
  document: ContentCreatorStore,
  text: string,
  width: number,
  ink = 'black',
): Promise<TextLayer> {
  const font = document.fonts.current.clone();
  const frame = centerRect(document.paneSize, await measureText(text, font, width));
  return document.add({
    kind: 'text',
    text,
    font,
    frame,
    fill: createSolidColorBackground(latestItemColor(document) ?? ink),
  });
}

const lastEdits = new WeakMap<TextLayer, Promise<unknown>>();

/** Queues the edits of a layer: a font that loads slowly must not replace one that was chosen later. */
function layOutAgain(
  layer: TextLayer,
  changes: Partial<TextStyle & { text: string }>,
  measure: (record: TextDraggable) => Promise<Size>,
): Promise<void> {
  const edit = (lastEdits.get(layer) ?? Promise.resolve()).then(async () => {
    const size = await measure(layer.record);
    const { background } = { ...layer.record, ...changes };
    layer.update({
      ...changes,
      frame: frameAround(newFrame(textBox(layer.record), size), background?.shape),
    });
  });
  lastEdits.set(
    layer,
    edit.catch(() => {}),
  );
  return edit;
}

/** The width for the lines in a frame of this width. The background keeps its margins. */
const roomIn = (record: Framed, width: number) => textBox(record).width + width - record.frame.width;

/** `width` is the available width for the whole frame. */
export function changeText(layer: TextLayer, text: string, width: number): Promise<void> {
  return layOutAgain(layer, { text }, (record) => {
    // The margins of a large bubble alone can be wider than that.
    const room = roomIn(record, record.background ? Math.max(width, record.frame.width) : width);
    return measureText(text, record.font, room, record.maxLines);
  });
}

/** The text isn't measured again, because the alignment doesn't change the length of its lines. */
export function alignText(layer: TextLayer, alignment: TextAlignment): void {
  const font = layer.record.font.clone();
  font.setAlignment(alignment);
  layer.update({ font });
}

/** Wraps the text again, for a frame of this width. */
export function changeWidth(layer: TextLayer, width: number): Promise<void> {
  return layOutAgain(layer, {}, (record) =>
    measureText(record.text, record.font, roomIn(record, width), record.maxLines),
  );
}

/** The text keeps its size and its number of lines. */
export function changeFont(layer: TextLayer, chosen: FontItem, more?: Partial<TextStyle>): Promise<void> {
  const font = withSize(chosen, layer.record.font.size);
  return layOutAgain(layer, { ...more, font }, async (record) =>
    record.font.isEqual(font)
      ? textBox(record)
      : measureInFont(record.text, record.font, textBox(record).width, font),
  );
}

/** Also removes what the style doesn't have, such as a border or a background. */
export function changeStyle(layer: TextLayer, style: TextStyle): Promise<void> {
  const { font, fill, border, shadow, highlight, background } = style;
  return changeFont(layer, font, { fill, border, shadow, highlight, background });
}

/** Without `part`, removes the background. The lines stay where they are, only the frame changes. */
export function changeTextBackground(layer: TextLayer, part?: Partial<TextBackground>): void {
  const record = layer.record;
  const background = part && { ...(record.background ?? firstTextBackground(record)), ...part };
  const sameShape = background?.shape.id === record.background?.shape.id;
  layer.update({
    background,
    frame: sameShape ? record.frame : frameAround(textBox(record), background?.shape),
  });
}
