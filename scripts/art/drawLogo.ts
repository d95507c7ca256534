// Writes the app's icons, the splash pictures and the small logo from app/assets/images/logo.svg.
import { readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import sharp from 'sharp';

import { root } from '../processes.ts';

const folder = join(root, 'app/assets/images');
const logo = readFileSync(join(folder, 'logo.svg'));

/** `share` is the logo's width as a share of the picture's. */
const pictures = [
  { file: 'app-icon.png', side: 1024, share: 0.76, ground: '#09090D' },
  { file: 'app-icon-foreground.png', side: 1024, share: 0.5 },
  { file: 'splash_logo3.png', side: 520, share: 1 },
  { file: 'source/logo-small.png', side: 128, share: 1 },
];

for (const { file, side, share, ground = '#0000' } of pictures) {
  const mark = await sharp(logo, { density: 200 })
    .resize(Math.round(side * share))
    .toBuffer();
  await sharp({ create: { width: side, height: side, channels: 4, background: ground } })
    .composite([{ input: mark }])
    .png({ compressionLevel: 9 })
    .toFile(join(folder, file));
}

// The browser's page contains the logo inline. On a slow connection, a separate file would arrive much later.
const page = join(root, 'public/index.html');
const splash = /(?<=<div id="splash"[^>]*>)[^]*?(?=<\/div>)/;
writeFileSync(
  page,
  readFileSync(page, 'utf8').replace(splash, () => logo.toString().trim()),
);

// Android uses only the alpha channel of a notification's icon, so the letter is cut out of a white card.
const letter = await sharp(logo).flatten().threshold(240).extractChannel(0).toBuffer();
const card = await sharp(logo).extractChannel('alpha').toBuffer();
const shape = await sharp(card).boolean(letter, 'eor').toBuffer();
await sharp({ create: { width: 96, height: 96, channels: 3, background: '#FFF' } })
  .joinChannel(await sharp(shape).resize(96).extractChannel(0).toBuffer())
  .png({ compressionLevel: 9 })
  .toFile(join(folder, 'notification-icon.png'));
