/*
 * Makes up a person's looks from a seed, as numbers and choices that the drawing code turns into
 * shapes. The seed starts one random generator, and the properties draw from it from top to
 * bottom, so a draw added, removed or moved changes the later features of existing people. The
 * skin tone comes first because hair, eyes and haircut depend on it.
 */
import { Random } from '../../base/Random.ts';

/**
 * From light to dark. The index matters: from 3 on, hair and eyes come from the dark lists, and
 * from 5 on, the haircut comes from the coiled ones.
 */
const skins = ['#f7d3ba', '#efc0a0', '#e5b08a', '#d49c72', '#bd8258', '#9c6440', '#7d4c31', '#613a27'];
const darkHair = ['#17120f', '#211713', '#2e1e17'];
const anyHair = [...darkHair, '#43291a', '#5c3a22', '#7d5230', '#a4501f', '#c79c55', '#dcbf82'];
const darkEyes = ['#2e1b10', '#4a2c17'];
const anyEyes = [...darkEyes, '#6b4a22', '#3f6b4f', '#3d6e9c', '#5b7385'];

/**
 * Repeated entries are weights: among the twelve straight cuts 'crop' has two chances and 'buzz'
 * one. `inventPerson` puts the keys together from parts, so they can't be renamed here alone.
 */
const cuts = {
  straight: [
    'buzz',
    'crop',
    'crop',
    'quiff',
    'quiff',
    'parting',
    'parting',
    'spikes',
    'curls',
    'bun',
    'long',
    'bald',
  ],
  coiled: ['buzz', 'buzz', 'curls', 'curls', 'flatTop', 'afro', 'locs', 'braids', 'bald'],
  straightOfWomen: ['ponytail', 'ponytail', 'bun', 'long'],
  coiledOfWomen: ['afro', 'locs', 'bun', 'ponytail'],
} as const;

const beards = ['none', 'none', 'none', 'stubble', 'stubble', 'full', 'full', 'goatee'] as const;

export type Haircut = (typeof cuts)[keyof typeof cuts][number];

/** An invented person with random features. Lengths are pixels of a portrait 512 wide. */
export function inventPerson(seed: string, woman: boolean) {
  const random = new Random(`person ${seed}`);
  const tone = random.int(0, skins.length - 1);
  const coiled = tone >= 5;
  const between = (from: number, to: number) => from + random.next() * (to - from);
  return {
    seed,
    woman,
    skin: skins[tone]!,
    hair: random.pick(tone >= 3 ? darkHair : anyHair),
    eyes: random.pick(tone >= 3 ? darkEyes : anyEyes),
    haircut: random.pick<Haircut>(cuts[`${coiled ? 'coiled' : 'straight'}${woman ? 'OfWomen' : ''}`]),
    beard: woman ? 'none' : random.pick(beards),
    mouth: random.pick(['firm', 'firm', 'smile', 'smile', 'grin'] as const),
    collar: random.pick(['round', 'v', 'polo'] as const),
    breadth: between(0.95, 1.05) - (woman ? 0.03 : 0),
    jaw: woman ? between(56, 63) : between(63, 77),
    chin: woman ? between(14, 20) : between(20, 33),
    neck: woman ? between(43, 47) : between(55, 62),
    eyeGap: between(37, 41),
    eyeOpening: between(8.5, 11.5) + (woman ? 1.5 : 0),
    browWeight: woman ? between(5, 7) : between(8, 12),
    browSlant: between(-1, 7),
    nose: between(16, 21) + (coiled ? 4 : 0) - (woman ? 3 : 0),
    lips: between(6, 9) + (coiled ? 3 : 0) + (woman ? 2 : 0),
    mouthWidth: between(27, 33),
    /** The side to which the hair is combed, 1 or -1. */
    side: random.pick([1, -1]),
  };
}

export type Person = ReturnType<typeof inventPerson>;
