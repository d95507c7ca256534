// The server uses this file too.
import { alongEdges, boundsOf, type Box, enlarged, type Mask, withoutSpecks } from './masks.ts';

/** Larger photos are shrunk before the person is cut out. In pixels. */
export const MAX_SIDE = 1600;
/** A separate piece that is smaller than this share of the person is a mistake of the model. */
export const MIN_PERSON_SHARE = 0.08;
/** The side of the square picture that the models take, in pixels. */
export const MODEL_INPUT_SIDE = 256;

/** Runs a model. For each pixel it returns the probability that the pixel belongs to the person or object. */
export type Find = (rgb: Uint8Array) => Mask;

export interface Photo {
  width: number;
  height: number;
  /** Returns a part of the photo at another size, with three bytes for each pixel, row by row. */
  read(part: Box, width: number, height: number): Uint8Array | Promise<Uint8Array>;
}

const clamp = (value: number) => Math.min(1, Math.max(0, value));

/**
 * Returns the opacity of each pixel after the cut-out, or undefined if nothing is found. Pieces that are
 * smaller than `minPieceShare` of the largest one are removed.
 */
export async function opacityOf(
  photo: Photo,
  find: Find,
  minPieceShare: number,
): Promise<Uint8Array<ArrayBuffer> | undefined> {
  const look = async (part: Box) => find(await photo.read(part, MODEL_INPUT_SIDE, MODEL_INPUT_SIDE));
  const { width, height } = photo;
  const found = boundsOf(await look({ left: 0, top: 0, width, height }));
  if (!found) return undefined;

  // The first run sees the whole photo at only 256 x 256 pixels. A second run on the found part gives much
  // finer edges.
  const box = around(found, photo);
  const rough = withoutSpecks(await look(box), minPieceShare);
  if (!boundsOf(rough)) return undefined;
  const rgb = await photo.read(box, box.width, box.height);
  const brightness = Float32Array.from(
    { length: rgb.length / 3 },
    (_, at) => (0.3 * rgb[at * 3]! + 0.59 * rgb[at * 3 + 1]! + 0.11 * rgb[at * 3 + 2]!) / 255,
  );
  const radius = Math.max(3, Math.round(Math.max(box.width, box.height) / 100));
  const mask = alongEdges(enlarged(rough, box), brightness, radius);

  const opacity = new Uint8Array(width * height);
  mask.values.forEach((value, at) => {
    const share = clamp((value - 0.3) / 0.5);
    const [x, y] = [at % box.width, Math.floor(at / box.width)];
    opacity[(box.top + y) * width + box.left + x] = 255 * share * share * (3 - 2 * share);
  });
  return opacity;
}

/** The found part with a margin, in the photo's pixels. */
function around(found: Box, photo: Photo): Box {
  function span(start: number, length: number, side: number): [number, number] {
    const room = length * 0.12 + 4;
    const from = Math.floor(clamp((start - room) / MODEL_INPUT_SIDE) * side);
    return [from, Math.ceil(clamp((start + length + room) / MODEL_INPUT_SIDE) * side) - from];
  }
  const [left, width] = span(found.left, found.width, photo.width);
  const [top, height] = span(found.top, found.height, photo.height);
  return { left, top, width, height };
}
