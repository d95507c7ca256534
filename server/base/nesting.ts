const MAX_DEPTH = 32;

/** Recursive functions that compare or validate a value would overflow the stack on a deeply nested one. */
export function isTooDeep(value: unknown, depth = 0): boolean {
  if (typeof value !== 'object' || value === null) return false;
  return depth >= MAX_DEPTH || Object.values(value).some((inner) => isTooDeep(inner, depth + 1));
}
