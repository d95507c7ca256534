import sharp, { type Sharp } from 'sharp';

import { svgDocument, type Drawing } from './svg.ts';

/**
 * Windows' Smart App Control and some old processors refuse sharp's own program. There sharp loads the package
 * `@img/sharp-wasm32`, which is some four times slower. Both packages need the same version.
 */
export const render = (drawing: Drawing, width?: number): Sharp =>
  sharp(Buffer.from(svgDocument(drawing, width)));
