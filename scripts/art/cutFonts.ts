// Writes the editor's font files: a subset of each face in the font table, with the letters of the app's
// languages. The complete families have several hundred megabytes, so a temporary folder holds them.
import { execSync } from 'node:child_process';
import { mkdirSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

import { allFonts, EMOJI_FACE, faceName, LAST_RESORT_FACE } from '../../app/editor/model/fonts/fontTable.ts';

const OUT = join(import.meta.dirname, '../../app/assets/editorFonts');
const EMOJI_PACKAGE = 'twemoji-colr-font';

function characters(ranges: string): string {
  return ranges.replace(/(\w+)(?:-(\w+))? ?/g, (_, from: string, to: string = from) => {
    const first = parseInt(from, 16);
    return String.fromCodePoint(...Array.from({ length: parseInt(to, 16) - first + 1 }, (_, n) => first + n));
  });
}

/** Latin for footballers' names, Cyrillic, and the symbols of a phone's keyboard. */
const usual = characters('20-7e a0-17f 218-21b 1e9e 400-45f 490-491 2010-2027 2039-203a 20ac 20bd 2116 2122');
const everything = characters('20-7e a0-24f 300-52f 1e00-1eff 2000-27bf');
/** Leaves out stylistic sets and small capitals, which the editor can't use. */
const keepFeatures = ['kern', 'liga', 'clig', 'calt', 'rlig', 'ccmp', 'mark', 'mkmk', 'rvrn'];

const weights = [
  'Thin',
  'ExtraLight',
  'Light',
  'Regular',
  'Medium',
  'SemiBold',
  'Bold',
  'ExtraBold',
  'Black',
];
/** Fonts that are not subset, since their licences allow the name only for the unchanged font. */
const keptWhole = /^(Comfortaa|Lobster|Monoton|PressStart2P|Righteous|RussoOne|YesevaOne)-/;
const oddPackages: Record<string, string> = { JetBrainsMono: 'jetbrains-mono' };

function sourceOf(face: string) {
  const [family, weight] = face.split('-') as [string, string];
  const name = oddPackages[family] ?? family.replace(/([a-z])([A-Z\d])/g, '$1-$2').toLowerCase();
  const cut = weight === 'Italic' ? '400Regular_Italic' : `${weights.indexOf(weight) + 1}00${weight}`;
  return { from: `@expo-google-fonts/${name}`, file: `${cut}/${family}_${cut}.ttf` };
}

/**
 * Removes `sign` from the font's ligatures. Skia drops U+FE0F before it looks for joined emoji. Many
 * ligatures of the font contain that character, so they would not match, and the emoji's parts would appear.
 */
function spellWithout(sign: number, font: Buffer, substitutions: number): void {
  const words = (at: number, count: number) =>
    Array.from({ length: count }, (_, n) => font.readUInt16BE(at + 2 * n));
  /** Reads a list of offsets: at `list` there is the count, followed by the offsets relative to `start`. */
  const tables = (start: number, list = start) =>
    words(list + 2, font.readUInt16BE(list)).map((offset) => start + offset);

  const ligatures = tables(substitutions + font.readUInt16BE(substitutions + 8))
    .flatMap((lookup) => tables(lookup, lookup + 4))
    .flatMap((subtable) => tables(subtable, subtable + 4))
    .flatMap((firstSign) => tables(firstSign));
  for (const ligature of ligatures) {
    const next = words(ligature + 4, font.readUInt16BE(ligature + 2) - 1).filter((glyph) => glyph !== sign);
    [next.length + 1, ...next].forEach((word, n) => font.writeUInt16BE(word, ligature + 2 + 2 * n));
  }
}

const faces = [
  ...new Set(allFonts.flatMap((font) => font.items.map((_, weight) => faceName(font, weight)))),
  LAST_RESORT_FACE,
].sort();

const folder = mkdtempSync(join(tmpdir(), 'kovira-fonts-'));
try {
  const packages = new Set([
    'subset-font@2',
    'fontverter@2',
    'fontkit@2',
    EMOJI_PACKAGE,
    ...faces.map((face) => sourceOf(face).from),
  ]);
  // Needs a shell, since on Windows npm is a script and not a program.
  execSync(`npm install --prefix . --ignore-scripts ${[...packages].join(' ')}`, {
    cwd: folder,
    stdio: 'inherit',
  });
  const load = createRequire(join(folder, 'index.js'));
  const read = (from: string, file: string) => readFileSync(join(folder, 'node_modules', from, file));

  rmSync(OUT, { recursive: true, force: true });
  mkdirSync(OUT);
  for (const face of faces) {
    const { from, file } = sourceOf(face);
    const letters = face === LAST_RESORT_FACE ? everything : usual;
    // Name ids 13 and 14 contain the font's licence.
    const options = { targetFormat: 'sfnt', noHinting: true, keepFeatures, preserveNameIds: [13, 14] };
    const whole = read(from, file);
    const font = keptWhole.test(face) ? whole : await load('subset-font')(whole, letters, options);
    writeFileSync(join(OUT, `${face}.ttf`), font);
  }
  const { convert } = load('fontverter');
  const emoji = await convert(read(EMOJI_PACKAGE, 'twemoji.woff2'), 'sfnt');
  const parsed = load('fontkit').create(emoji);
  spellWithout(parsed.glyphForCodePoint(0xfe0f).id, emoji, parsed.directory.tables.GSUB.offset);
  // Converting the file twice updates its checksums.
  writeFileSync(join(OUT, `${EMOJI_FACE}.ttf`), await convert(await convert(emoji, 'woff2'), 'sfnt'));
} finally {
  rmSync(folder, { recursive: true });
}

const all = [...faces, EMOJI_FACE].map((face) => ({ face, name: face.replace('-', '') }));
writeFileSync(
  join(OUT, 'faceFiles.ts'),
  `// Written by \`npm run art:fonts\`.
${all.map(({ face, name }) => `import ${name} from './${face}.ttf';`).join('\n')}

export const faceFiles: Record<string, number> = {
${all.map(({ face, name }) => `  '${face}': ${name},`).join('\n')}
};
`,
);
