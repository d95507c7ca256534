/*
 * Turns the path of a face picture back into the person, kit and style to draw.
 */
import { pictureCounts } from '../pictureUrls.ts';
import { kits } from './kits.ts';
import { personNamed } from './portraits.ts';

const FACE_ADDRESS = /^\/pictures\/faces\/(basic|dynamic)\/(0|[1-9]\d*)\/([mw])(0|[1-9]\d*)\.png$/;

/** The person in a picture whose URL was made by `playerFace`. */
export function personFromUrl(url: string) {
  const [, style, kitNumber, sex, number] = FACE_ADDRESS.exec(url) ?? [];
  // Without a match the number is NaN, which finds no kit, so the next line returns undefined.
  const kit = kits[Number(kitNumber)];
  if (!kit || Number(number) >= pictureCounts.faces) return undefined;
  return { person: personNamed(`${sex}${number}`), kit, dynamic: style === 'dynamic' };
}
