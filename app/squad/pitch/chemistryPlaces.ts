import { chemistryThresholds, type ChemistryEntry } from '../../game/tables';

/** "empty" only keeps the room, so that the groups of all rows stand under one another. */
export type PlaceKind = 'enabled' | 'wrong' | 'disabled' | 'empty';

/** Three groups of three places, each group ending where a point is earned. Those who count come first. */
export function chemistryPlaces({
  type,
  correct,
  wrong,
}: Pick<ChemistryEntry, 'type' | 'correct' | 'wrong'>): PlaceKind[][] {
  const thresholds = chemistryThresholds[type];
  return thresholds.map((threshold, group) =>
    [0, 1, 2].map((place) => {
      const count = (thresholds[group - 1] ?? 0) + place;
      if (count >= threshold) return 'empty';
      if (count < correct) return 'enabled';
      return count < correct + wrong ? 'wrong' : 'disabled';
    }),
  );
}
