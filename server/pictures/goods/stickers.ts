import { darker, lighter } from '../drawing/colours.ts';
import { Defs } from '../drawing/Defs.ts';
import { emblem } from '../drawing/emblem.ts';
import { fill, group, oval, star, stroke, type Drawing } from '../drawing/svg.ts';
import { text } from '../drawing/text.ts';
import { pictureSizes, type StickerKey } from '../pictureUrls.ts';

type Sticker = { colour: string } & ({ sign: string } | { lines: string[] });

const stickers: Record<StickerKey, Sticker> = {
  ball: { colour: '#19b36b', sign: 'soccer-ball' },
  trophy: { colour: '#f5a800', sign: 'trophy-cup' },
  medal: { colour: '#2f7bff', sign: 'sport-medal' },
  crown: { colour: '#8b4dff', sign: 'crown' },
  fire: { colour: '#ff5722', sign: 'flame' },
  bolt: { colour: '#f5b800', sign: 'power-lightning' },
  star: { colour: '#12b5d6', sign: 'round-star' },
  heart: { colour: '#f5365c', sign: 'hearts' },
  boot: { colour: '#ff7a1a', sign: 'running-shoe' },
  gloves: { colour: '#12b886', sign: 'gloves' },
  whistle: { colour: '#55627f', sign: 'whistle' },
  goat: { colour: '#d63ac0', sign: 'goat' },
  goal: { colour: '#f5365c', lines: ['GOAL!'] },
  mvp: { colour: '#f5a800', lines: ['MVP'] },
  legend: { colour: '#8b4dff', lines: ['LEGEND'] },
  'hat-trick': { colour: '#ff5722', lines: ['HAT', 'TRICK'] },
  'top-bins': { colour: '#19b36b', lines: ['TOP', 'BINS'] },
  matchday: { colour: '#2f7bff', lines: ['MATCH', 'DAY'] },
  'here-to-win': { colour: '#d63ac0', lines: ['HERE', 'TO WIN'] },
  'clean-sheet': { colour: '#12b5d6', lines: ['CLEAN', 'SHEET'] },
};

export function drawSticker(key: StickerKey): Drawing {
  const sticker = stickers[key];
  const defs = new Defs();
  const rim = { colour: darker(sticker.colour, 0.7), width: 11 };
  const base = 'sign' in sticker ? oval(256, 256, 226) : star([256, 256], 234, 14, 0.8);
  const words = (lines: string[]) =>
    lines.map((words, index) =>
      text(words, [256, 300 + (index - (lines.length - 1) / 2) * 116], {
        size: 128,
        fill: '#ffffff',
        font: 'poster',
        outline: rim,
        maxWidth: 400,
      }),
    );
  return defs.finish(
    pictureSizes.sticker,
    stroke(base, '#000000', 36, 0.15),
    stroke(base, '#ffffff', 30),
    fill(base, defs.down(30, 480, [lighter(sticker.colour, 0.2), darker(sticker.colour, 0.2)])),
    'sign' in sticker
      ? emblem(sticker.sign, [256, 256], 310, '#ffffff', rim)
      : group({ transform: 'rotate(-9 256 256)' }, ...words(sticker.lines)),
  );
}
