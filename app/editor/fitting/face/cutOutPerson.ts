// Finds the person in a cut-out, and places them on a card.
import { createPicture, FilterMode, MipmapMode } from '@shopify/react-native-skia';

import type { Size } from '../../../core/geometry';
import { CardGeneration } from '../../../game/enums';
import { rasterize } from '../../../platform/drawing/drawStill';
import { loadImage } from '../../../platform/drawing/loadImage';
import { takePixels } from '../../../platform/drawing/takePixels';
import { limitedValue } from '../../model/geometry';
import { isTallFace } from '../../model/pictures';
import { MAX_SCALE, type Placement, MIN_SCALE } from '../placement';

/** All values are in widths of the picture. Positions are relative to its middle. */
export interface Person {
  /** The horizontal middle of the head. */
  x: number;
  /** The height of the head. */
  head: number;
  /** The vertical position of the neck. */
  neck: number;
  /** The height of the picture. */
  picture: number;
}

/** The picture is scaled down to this width before it is searched. */
const SAMPLE_WIDTH = 64;

/** For each row of samples, the columns that aren't transparent. */
async function shapeOf(path: string): Promise<number[][]> {
  const image = await loadImage(path);
  const photo = { x: 0, y: 0, width: image.width(), height: image.height() };
  const grid = {
    x: 0,
    y: 0,
    width: SAMPLE_WIDTH,
    height: Math.ceil((SAMPLE_WIDTH * photo.height) / photo.width),
  };
  const samples = createPicture((canvas) =>
    canvas.drawImageRectOptions(image, photo, grid, FilterMode.Linear, MipmapMode.Linear),
  );
  const { pixels } = takePixels(rasterize(samples, grid));
  samples.dispose();
  const columns = Array.from({ length: SAMPLE_WIDTH }, (_, x) => x);
  return Array.from({ length: grid.height }, (_, y) =>
    columns.filter((x) => pixels[4 * (y * SAMPLE_WIDTH + x) + 3]! > 127),
  );
}

/** The narrowest row between the head and the wider body below it. If hair hides it, all counts as head. */
function neckOf(widths: number[], top: number): number {
  const widestOfAll = Math.max(...widths);
  let [widest, neck] = [0, top];
  for (let row = top; row < widths.length; row++) {
    if (widths[row]! > widest) {
      if (widest > widestOfAll / 4 && widths[neck]! < 0.8 * widest) break;
      widest = widths[row]!;
      neck = row;
    } else if (widths[row]! < widths[neck]!) neck = row;
  }
  return neck;
}

/** The share of its bounding box that a shape fills. A photo fills all of it. */
function fullnessOf(rows: number[][]): number {
  const shape = rows.flat();
  const across = Math.max(...shape) + 1 - Math.min(...shape);
  const down = rows.findLastIndex((row) => row.length > 0) + 1 - rows.findIndex((row) => row.length > 0);
  return shape.length === 0 ? 1 : shape.length / (across * down);
}

/** Whether the picture has a transparent background. Badges have one too. */
export const isCutOut = async (path: string): Promise<boolean> => fullnessOf(await shapeOf(path)) < 0.98;

/** Finds the person in a cut-out. Returns undefined if they are too close to tell head and neck apart. */
export async function personIn(path: string): Promise<Person | undefined> {
  const rows = await shapeOf(path);
  if (fullnessOf(rows) > 0.85) return undefined;

  const top = rows.findIndex((row) => row.length > 0);
  const neck = neckOf(
    rows.map((row) => row.length),
    top,
  );
  const head = rows.slice(top, neck + 1).flat();
  const middle = head.reduce((sum, x) => sum + x + 0.5, 0) / head.length;
  return {
    x: middle / SAMPLE_WIDTH - 0.5,
    head: (neck - top) / SAMPLE_WIDTH,
    neck: (neck - rows.length / 2) / SAMPLE_WIDTH,
    picture: rows.length / SAMPLE_WIDTH,
  };
}

/** Where faces of players have head and neck, in widths of the face from its top left corner. */
const places = {
  square: { x: 0.5, head: 0.5, neck: 0.6 },
  // These two fade out below the shoulders.
  upperCard: { x: 0.5, head: 0.38, neck: 0.46 },
  wholeCard: { x: 0.57, head: 0.4, neck: 0.6 },
};

/** Places a person where a card of this generation shows its player, however large they are in the photo. */
export function placeOnCard(person: Person, face: Size, generation: string | null | undefined): Placement {
  const isTall = isTallFace(face);
  const place = isTall ? (generation === CardGeneration.EAFC ? 'wholeCard' : 'upperCard') : 'square';
  const { x, head, neck } = places[place];
  const ratio = face.height / face.width;
  // The picture's width, in widths of the face.
  const fitted = Math.min(1, ratio / person.picture);
  const covering = Math.max(1, ratio / person.picture);
  const width = limitedValue(head / person.head, MAX_SCALE * fitted, isTall ? MIN_SCALE * fitted : covering);
  const across = x - 0.5 - width * person.x;
  const down = neck - ratio / 2 - width * person.neck;
  const scale = width / fitted;
  if (isTall) return { x: across, y: down, scale };
  // A square face doesn't fade out, so the photo's edges, where the person is cut off, must stay outside.
  const beside = (width - 1) / 2;
  const below = (width * person.picture - ratio) / 2;
  return { x: limitedValue(across, beside, -beside), y: Math.max(down, -below), scale };
}
