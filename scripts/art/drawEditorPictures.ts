// Writes the editor's textures and small pictures: `npm run art:editor`.
import { join } from 'node:path';
import sharp from 'sharp';

import { render } from '../../server/pictures/drawing/render.ts';
import { root } from '../processes.ts';
import { editorDrawings } from './editorDrawings.ts';
import { textureShaders, type Shader } from './textureShaders.ts';

const TEXTURE_SIDE = 800;
/** Textures are computed in this size and then scaled down, which smooths the edges. */
const SHADED_SIDE = 1200;

function shade(shader: Shader) {
  const pixels = new Uint8ClampedArray(SHADED_SIDE ** 2 * 3);
  for (let index = 0; index < SHADED_SIDE ** 2; index++)
    pixels.set(
      shader((index % SHADED_SIDE) / SHADED_SIDE, Math.floor(index / SHADED_SIDE) / SHADED_SIDE),
      index * 3,
    );
  return sharp(pixels, { raw: { width: SHADED_SIDE, height: SHADED_SIDE, channels: 3 } });
}

const assets = join(root, 'app/assets');
for (const [file, drawing, width] of editorDrawings)
  await render(drawing, width).png({ compressionLevel: 9 }).toFile(join(assets, file));

const textures = join(assets, 'images/textures');
for (const [file, shader] of textureShaders)
  await shade(shader).resize(TEXTURE_SIDE).jpeg({ quality: 80, mozjpeg: true }).toFile(join(textures, file));
