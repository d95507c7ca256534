// Writes the small icons on cards that are part of the app's files. Run it after changing a glyph.
import { mkdir } from 'node:fs/promises';
import { dirname, join } from 'node:path';

import { render } from '../../server/pictures/drawing/render.ts';
import { oval, place, type Drawing } from '../../server/pictures/drawing/svg.ts';
import { chemistryGlyphs } from '../../server/pictures/icons/chemistryGlyphs.ts';
import { drawGlyph } from '../../server/pictures/icons/glyph.ts';
import { playstyleGlyphs } from '../../server/pictures/icons/playstyleGlyphs.ts';

async function write(file: string, drawing: Drawing) {
  const path = join(import.meta.dirname, '../../app/assets', file);
  await mkdir(dirname(path), { recursive: true });
  // The size on a card that is saved 2064 pixels wide.
  await render(drawing, 288).png({ palette: true, colours: 16 }).toFile(path);
}

for (const [key, glyph] of Object.entries(chemistryGlyphs)) {
  await write(`images/source/chemistry/${key}.png`, drawGlyph(glyph));
}

for (const [number, glyph] of Object.values(playstyleGlyphs).entries()) {
  // Smaller and moved up, since the badge behind the icon narrows to a point at the bottom.
  const body = place(drawGlyph(glyph, 2.9), [5, 3.2], 14);
  await write(`images/source/playstyles/icontrait${number}.png`, { width: 24, height: 24, body });
}

await write('icons/first-owner.png', drawGlyph({ lines: `${oval(12, 12, 9.8)}M9.2 9.2 12.6 6.8V17.2` }));
