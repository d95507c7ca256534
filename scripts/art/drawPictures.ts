// Writes the app's own icons and pictures from their SVG drawings: `npm run art:pictures`.
import { mkdirSync } from 'node:fs';
import { dirname, join } from 'node:path';
import sharp from 'sharp';

import { root } from '../processes.ts';
import { badgeDrawings } from './badgeDrawings.ts';
import { chemistryDrawings } from './chemistryDrawings.ts';
import { iconDrawings } from './iconDrawings.ts';
import { pictureDrawings } from './pictureDrawings.ts';
import { quizDrawings } from './quizDrawings.ts';

/** Sharp at 48 points on screens with three pixels per point. */
const iconWidth = 144;

/** Shown at 100 points in rewards and in the platform picker. */
const largeIcons = /^(coins|coins-boost|icon-koviraCoins|icon-\w+-logo)$/;

async function write(file: string, svg: string, width?: number) {
  const path = join(root, 'app/assets', file);
  const picture = sharp(Buffer.from(svg)).resize(width);
  mkdirSync(dirname(path), { recursive: true });
  if (file.endsWith('.jpg')) await picture.jpeg({ quality: 88, mozjpeg: true }).toFile(path);
  else await picture.png({ palette: true, compressionLevel: 9 }).toFile(path);
}

for (const [name, svg] of Object.entries({ ...iconDrawings, ...quizDrawings }))
  await write(`icons/${name}.png`, svg, largeIcons.test(name) ? 300 : iconWidth);
for (const [file, svg, width] of [...pictureDrawings, ...badgeDrawings]) {
  await write(`images/source/${file}`, svg, width);
}
for (const [file, svg] of chemistryDrawings) await write(`images/source/${file}`, svg);
