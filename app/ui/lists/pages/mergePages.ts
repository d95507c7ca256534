/*
 * Joins the rows a list already has with those of its next page, either as they are or without
 * repeats. The response variants read both lists at the same dotted path and pass them to the list
 * variants. When merging, a null or absent list counts as empty, and the result is a new array, so
 * neither input is changed.
 */
import { get } from './dottedPath';

export type MaybeList<Item> = readonly Item[] | null | undefined;

type Equality<Item> = (held: Item, added: Item) => boolean;

export function mergeLists<Item>(first: MaybeList<Item>, second: MaybeList<Item>): Item[] {
  return [...(first ?? []), ...(second ?? [])];
}

/** Keeps all of the first list, and adds what is neither in it nor earlier in the second. */
export function mergeUniqueLists<Item>(
  first: MaybeList<Item>,
  second: MaybeList<Item>,
  equal: Equality<Item>,
): Item[] {
  const merged = [...(first ?? [])];
  for (const item of second ?? []) {
    // Searching the growing result, not just the first list, is what also drops repeats within the
    // second.
    if (!merged.some((held) => equal(held, item))) merged.push(item);
  }
  return merged;
}

/**
 * The cast is not checked at run time, so the path must end at a list, at null or at nothing.
 */
export const listAt = <Item>(result: unknown, path: string) => get(result, path) as MaybeList<Item>;

export function mergeResponse<Item>(previous: unknown, next: unknown, path: string): Item[] {
  return mergeLists(listAt<Item>(previous, path), listAt<Item>(next, path));
}

export function mergeUniqueResponse<Item>(
  previous: unknown,
  next: unknown,
  path: string,
  equal: Equality<Item>,
): Item[] {
  return mergeUniqueLists(listAt<Item>(previous, path), listAt<Item>(next, path), equal);
}

export const compareById = <Item extends { id: unknown }>(a: Item, b: Item): boolean => a.id === b.id;
