/*
 * Defines the ready-made looks of a text layer and which of its fields count as a look. Small
 * builders turn positional arguments into the font, border and shadow objects that make up the
 * list. An entry can be given to `changeStyle` as it is, which takes over its six style fields, so
 * a field that an entry leaves out is removed from the layer and not kept.
 */
import { createGradientBackground, createSolidColorBackground as solid } from '../backgrounds';
import { makeFontItem, type TextCase } from '../fonts/FontItem';
import type { FontFamily } from '../fonts/fontTable';
import type { TextDraggable } from '../layers';

export type TextStyle = Pick<
  TextDraggable,
  'font' | 'fill' | 'border' | 'shadow' | 'highlight' | 'background'
>;

export interface TextStylePreset extends TextStyle {
  id: string;
  /** The text of its sample in the menu. */
  placeholder: string;
}

/**
 * Size 28 is only a starting value: `changeFont` puts the layer's own size in its place. Leaving
 * out `textCase` gives 'upper', but an explicit null stays null, as for Lobster.
 */
const font = (family: FontFamily, textCase: TextCase = 'upper') =>
  makeFontItem(family, 28, 'center', textCase);
const border = (color: string, width: number) => ({ color, width });
const shadow = (blur: number, color: string, offsetX: number, offsetY: number, opacity: number) => ({
  blur,
  color,
  offsetX,
  offsetY,
  opacity,
});
/**
 * Opacity 0 hides it. Two presets share this object.
 */
const noShadow = shadow(3, 'black', 3, 3, 0);

/**
 * The letters of 'star' have alpha 00, so only their border shows, and `makeText` doesn't take
 * over such a colour.
 */
export const SkiaTextStyles: TextStylePreset[] = [
  {
    id: 'tots',
    placeholder: 'TOTS 24',
    font: font('Unbounded'),
    fill: createGradientBackground('#D1B87E', '#F5ECCA', -90),
    border: border('#000000', 1.9),
    shadow: shadow(0, 'black', 2, 2, 100),
  },
  {
    id: 'boom',
    placeholder: 'BOOM',
    font: font('LuckiestGuy'),
    fill: solid('#CBB84D'),
    border: border('#27042A', 3.9),
    shadow: shadow(3, 'black', 2, 3, 100),
    background: { shape: { id: 'ComicCloud' }, fill: solid('#C9644F'), border: border('black', 2) },
  },
  {
    id: 'clear',
    placeholder: 'CLR 24',
    font: font('Oswald'),
    fill: solid('black'),
    border: border('white', 0),
    shadow: noShadow,
    highlight: solid('#78c25e'),
  },
  {
    id: 'star',
    placeholder: 'STR',
    font: font('DelaGothicOne'),
    fill: solid('#fc8d3200'),
    border: border('#fdcb5c', 6.5),
    shadow: noShadow,
    background: { shape: { id: 'RoundedRect' }, fill: solid('#000000'), border: border('#fd8d32', 0) },
  },
  {
    id: 'fast',
    placeholder: 'FUN',
    font: font('DelaGothicOne'),
    fill: solid('#F2F5F2'),
    border: border('#DE3122', 7.4),
    shadow: shadow(4.3, '#0B36D7', 2, 1, 100),
  },
  {
    id: 'BrandNew',
    placeholder: 'Brand New',
    font: font('Lobster', null),
    fill: solid('#E9C042'),
    border: border('#E1314E', 8.1),
    shadow: shadow(5.8, '#E1314E', 3, 3, 63),
    background: { shape: { id: 'RoundedRect' }, fill: solid('#27042A'), border: border('#E9C042', 2) },
  },
  {
    id: 'foot',
    placeholder: 'FUT',
    font: font('Unbounded'),
    fill: solid('#F2F5F2'),
    border: border('#B36AAA', 5.6),
    shadow: shadow(2.6, '#7EEEFC', 2, -2, 100),
  },
];
