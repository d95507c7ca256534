import sharp, { type Sharp } from 'sharp';

import { svgDocument, type Drawing } from './svg.ts';

export const render = (drawing: Drawing, width?: number): Sharp =>
  sharp(Buffer.from(svgDocument(drawing, width)));
