// Copies the glyphs that the app uses from eva-icons, so that the other 400 aren't in the bundle.
// `npm run art:glyphs -- bell-outline star` adds two; to drop one, delete its line from glyphs.json.
import { readFileSync, writeFileSync } from 'node:fs';
import filled from 'eva-icons/fill-icons.json' with { type: 'json' };
import outlined from 'eva-icons/outline-icons.json' with { type: 'json' };

const file = new URL('../../app/ui/icons/glyphs.json', import.meta.url);

/** Neutral icons instead of the logos of sign-in providers: a globe with one meridian, and two friends. */
const ownGlyphs = {
  google:
    '<path fillRule="evenodd" d="M12 2a10 10 0 1 0 0 20 10 10 0 0 0 0-20zM4.06 11a8 8 0 0 1 4.87-6.39A15 15 0 0 0 7.53 11zm0 2h3.47a15 15 0 0 0 1.4 6.39A8 8 0 0 1 4.06 13zm15.88-2h-3.47a15 15 0 0 0-1.4-6.39A8 8 0 0 1 19.94 11zm0 2a8 8 0 0 1-4.87 6.39 15 15 0 0 0 1.4-6.39zM12 4c1 0 2.3 2.7 2.47 7H9.53C9.7 6.7 11 4 12 4zm0 16c-1 0-2.3-2.7-2.47-7h4.94C14.3 17.3 13 20 12 20z"/>',
  facebook:
    '<circle cx="8.5" cy="8" r="3.5"/><circle cx="16.8" cy="9.2" r="2.8"/><path d="M2 19a6.5 6.2 0 0 1 13 0 1 1 0 0 1-1 1H3a1 1 0 0 1-1-1zm14.6 1a3 3 0 0 0 .2-1 8 8 0 0 0-1.9-5.1A5.2 5.2 0 0 1 22 19a1 1 0 0 1-1 1z"/>',
};

const markup: Record<string, string | undefined> = { ...filled, ...outlined, ...ownGlyphs };

function shapesOf(name: string) {
  const svg = markup[name];
  if (svg === undefined) throw new Error(`There is no glyph "${name}".`);
  return [...svg.matchAll(/<(\w+) ([^>]*)\/>/g)]
    .filter(([element]) => !element.includes('opacity="0"'))
    .map(([, shape, attributes]) => {
      if (!['path', 'rect', 'circle'].includes(shape!)) throw new Error(`"${name}" needs a <${shape}>.`);
      const pairs = [...attributes!.matchAll(/ ?(?<![\w-])(\w+)="([^"]*)"/g)];
      return { shape, ...Object.fromEntries(pairs.map(([, key, value]) => [key, value])) };
    });
}

const names = new Set([...Object.keys(JSON.parse(readFileSync(file, 'utf8'))), ...process.argv.slice(2)]);
const lines = [...names].sort().map((name) => `  "${name}": ${JSON.stringify(shapesOf(name))}`);
writeFileSync(file, `{\n${lines.join(',\n')}\n}\n`);
