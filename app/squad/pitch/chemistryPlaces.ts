import { chemistryThresholds, type ChemistryEntry } from '../../game/tables';

/** "empty" only takes up space, so that the groups of all rows are aligned. */
export type PlaceKind = 'enabled' | 'wrong' | 'disabled' | 'empty';

/** Returns three groups of three places, one group for each point. Players who count come first. */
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
