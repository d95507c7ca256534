/** Returns the first list and the items of the second that are not in it yet, each once. */
export function mergeUniqueLists<Item>(
  first: readonly Item[],
  second: readonly Item[],
  equal: (existing: Item, added: Item) => boolean,
): Item[] {
  const merged = [...first];
  for (const item of second) {
    if (!merged.some((existing) => equal(existing, item))) merged.push(item);
  }
  return merged;
}

export const compareById = <Item extends { id: unknown }>(a: Item, b: Item): boolean => a.id === b.id;
