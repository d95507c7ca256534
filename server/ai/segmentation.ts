import type { Find } from '../../app/platform/cutOut/cutOut.ts';
import type { Mask } from '../../app/platform/cutOut/masks.ts';
import { modelFinder } from '../../app/platform/cutOut/modelFinder.ts';
import { readModel } from './readModel.ts';
import { trimByColours } from './trimByColours.ts';

/** Loads the model that finds people. The web app uses the same one. */
export const loadPersonModel = async () => modelFinder(await readModel('../../app/platform/cutOut/person'));

/**
 * Loads the model that finds the main object. A person next to it belongs to it, such as a winner with a cup.
 */
export async function loadObjectModel(): Promise<Find> {
  const [findObject, findPerson] = await Promise.all([
    readModel('models/thing').then(modelFinder),
    loadPersonModel(),
  ]);
  return (rgb) => {
    const object = averageWithMirrored(findObject, rgb);
    // In a photo of only a wall or a lawn the model has no confident points, so nothing counts as found.
    if (countAbove(0.8, object.values) < object.values.length / 100)
      return { ...object, values: object.values.map(() => 0) };

    const person = findPerson(rgb).values;
    // The model for people also finds some in branches and houses. So a person counts only if they overlap
    // the object.
    const shared = person.map((value, at) => Math.min(value, object.values[at]!));
    const isThere = countAbove(0.5, shared) > countAbove(0.5, person) / 2;
    const values = isThere ? object.values.map((value, at) => Math.max(value, person[at]!)) : object.values;
    return trimByColours({ ...object, values }, rgb);
  };
}

/** Averages the masks of the picture and of its mirror image, which is more accurate than one mask. */
function averageWithMirrored(find: Find, rgb: Uint8Array): Mask {
  const mask = find(rgb);
  const mirrored = (at: number) => at - (at % mask.width) + mask.width - 1 - (at % mask.width);
  const other = find(rgb.map((_, at) => rgb[mirrored(Math.floor(at / 3)) * 3 + (at % 3)]!));
  return { ...mask, values: mask.values.map((value, at) => (value + other.values[mirrored(at)]!) / 2) };
}

const countAbove = (limit: number, values: Float32Array) =>
  values.reduce((count, value) => count + Number(value > limit), 0);
