import { hasTexts, isListOf, StoredValue } from '../../../core/storage';

interface Pick {
  id: string;
}

const MAX_PICKS = 7;

/** The last picks of one tab, newest first. A stored pick that lacks one of the `texts` is damaged. */
export const recentPicks = <Item extends Pick>(key: string, ...texts: (keyof Item & string)[]) =>
  new StoredValue<Item[]>(key, () => [], isListOf(hasTexts('id', ...texts)));

const isAmong = (items: readonly Pick[], { id }: Pick) => items.some((item) => item.id === id);

export const withPick = <Item extends Pick>(picks: readonly Item[], pick: Item): Item[] =>
  [pick, ...picks.filter(({ id }) => id !== pick.id)].slice(0, MAX_PICKS);

/** All picks, also those that the server didn't send, and then the other items. */
export const allPicksFirst = <Item extends Pick>(loaded: readonly Item[], picks: readonly Item[]): Item[] => [
  ...picks,
  ...loaded.filter((item) => !isAmong(picks, item)),
];

/** Only the items that the server sent, in its order: first the picked ones, then the others. */
export function loadedPicksFirst<Item extends Pick>(loaded: readonly Item[], picks: readonly Item[]): Item[] {
  return allPicksFirst(
    loaded,
    loaded.filter((item) => isAmong(picks, item)),
  );
}
