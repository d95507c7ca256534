import { Defs, stop } from '../../server/pictures/drawing/Defs.ts';
import {
  box,
  fill,
  oval,
  place,
  polygon,
  repeat,
  roundedBox,
  star,
  stroke,
  type Drawing,
  type Point,
} from '../../server/pictures/drawing/svg.ts';
import { text } from '../../server/pictures/drawing/text.ts';
import { kits } from '../../server/pictures/people/kits.ts';
import { drawBust, personNamed } from '../../server/pictures/people/portraits.ts';

const ACCENT = '#6C47FF';
const square = (side: number) => ({ width: side, height: side });

/** Medium greys, so that white and black layers are both visible, in both themes. */
function checkerboard(squares: number): Drawing {
  const dark = repeat(squares ** 2, (index) => {
    const [column, row] = [index % squares, Math.floor(index / squares)];
    return (column + row) % 2 ? box(column, row, 1, 1) : '';
  });
  return { ...square(squares), body: fill(box(0, 0, squares, squares), '#a9abb4') + fill(dark, '#8d8f99') };
}

/** The icon for a picture, 100 by 100: hills and a sun. */
const landscape = (near: string, far: string, sun: string) =>
  fill(oval(70, 31, 10), sun) +
  fill(
    polygon([
      [35, 100],
      [72, 55],
      [100, 86],
      [100, 100],
    ]),
    far,
  ) +
  fill(
    polygon([
      [0, 100],
      [0, 80],
      [33, 42],
      [84, 100],
    ]),
    near,
  );

/** The placeholder for a picture that can't be loaded. */
function defaultPicture(): Drawing {
  const defs = new Defs();
  const ground = fill(box(0, 0, 100, 100), defs.down(0, 100, ['#3a3752', '#23212f']));
  return defs.finish(
    square(100),
    defs.clip(roundedBox(0, 0, 100, 100, 9), ground, landscape('#77739a', '#55526f', '#77739a')),
  );
}

/** Looks like the covers of the asset groups beside it. */
function tile(draw: (defs: Defs) => string): Drawing {
  const defs = new Defs();
  const ground = fill(box(0, 0, 100, 100), defs.linear([0, 0], [100, 100], ['#33296b', '#13111f']));
  return defs.finish(square(100), ground, draw(defs));
}

const photoTile = () =>
  tile((defs) => {
    const sky = fill(box(0, 0, 100, 100), defs.down(0, 90, ['#5aa9ff', '#ffc9a3']));
    const photo = defs.clip(roundedBox(0, 0, 100, 100, 5), sky, landscape('#1f9d63', '#17734f', '#fff3b0'));
    return (
      fill(roundedBox(13, 13, 74, 74, 6), '#ffffff') + place({ ...square(100), body: photo }, [17, 17], 66)
    );
  });

const facesTile = () =>
  tile(
    () => fill(oval(50, 48, 40), ACCENT, 0.55) + place(drawBust(personNamed('m12'), kits[1]!), [2, 5], 96),
  );

/** The shape of a post format, with a picture in it. */
function format(ratio: number): Drawing {
  const defs = new Defs();
  const height = ratio === 1 ? 84 : 98;
  const [width, top] = [height * ratio, 50 - height / 2];
  const left = 50 - width / 2;
  const hills = place(
    { ...square(100), body: landscape('#ffffff', '#cbbfff', '#ffffff') },
    [left, top + height - width],
    width,
  );
  const ground = fill(
    box(0, 0, 100, 100),
    defs.linear([left, top], [left + width, top + height], ['#a05cff', ACCENT]),
  );
  const outline = roundedBox(left, top, width, height, 11);
  return defs.finish(square(100), defs.clip(outline, ground, hills, stroke(outline, ACCENT, 10)));
}

const newBadge = (): Drawing => ({
  ...square(100),
  body: fill(star([50, 50], 50, 12, 0.86), '#e5234d') + text('NEW', [50, 65], { size: 38, fill: '#ffffff' }),
});

/** Where a mask starts, is fully opaque, starts to fade and ends, as shares of one side. */
type Fade = [number, number, number, number];

/** Opaque where a large face is visible. Fades inside the card's frame and above the name. */
function faceMask(width: number, height: number, across: Fade, down: Fade): Drawing {
  const defs = new Defs();
  const sheet = box(0, 0, width, height);
  const faded = (end: Point, fade: Fade) =>
    fill(
      sheet,
      defs.linear(
        [0, 0],
        end,
        fade.map((offset, index) => stop('#ffffff', index % 3 ? 1 : 0, offset)),
      ),
    );
  return defs.finish({ width, height }, defs.mask(faded([width, 0], across), faded([0, height], down)));
}

/** Each file of the app's assets, its drawing and its width in pixels. */
export const editorDrawings: [file: string, drawing: Drawing, width: number][] = [
  ['images/source/sbc.png', defaultPicture(), 512],
  ['images/source/transparent_texture.png', checkerboard(30), 1080],
  ['images/source/transparent_texture_small.png', checkerboard(10), 300],
  ['icons/icon-image.png', photoTile(), 384],
  ['icons/img_face.png', facesTile(), 384],
  ['icons/icon-new-badge-small.png', newBadge(), 72],
  ['icons/format-square.png', format(1), 144],
  ['icons/format-portrait.png', format(4 / 5), 144],
  ['icons/format-poster.png', format(2 / 3), 144],
  ['icons/format-story.png', format(9 / 16), 144],
  ['icons/mask24_3.png', faceMask(644, 900, [0.08, 0.2, 0.84, 0.92], [0.05, 0.12, 0.55, 0.65]), 644],
  ['icons/mask_6.png', faceMask(485, 567, [0, 0.16, 0.9, 1], [0, 0.06, 0.52, 0.63]), 485],
];
