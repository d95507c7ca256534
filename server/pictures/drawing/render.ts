import sharp, { type Sharp } from 'sharp';
import { tag, type Drawing } from './svg.ts';

/** Drawing and encoding both run on Node's pool of threads, so requests are answered meanwhile. */
export function render(drawing: Drawing, width = drawing.width): Sharp {
  const sheet = {
    xmlns: 'http://www.w3.org/2000/svg',
    width,
    height: Math.round((width * drawing.height) / drawing.width),
    viewBox: `0 0 ${drawing.width} ${drawing.height}`,
  };
  return sharp(Buffer.from(tag('svg', sheet, drawing.body)));
}
