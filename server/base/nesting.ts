const DEEPEST = 32;

/** Whatever walks a value by recursion, comparing or checking it, overflows the stack on a deep one. */
export function isTooDeep(value: unknown, depth = 0): boolean {
  if (typeof value !== 'object' || value === null) return false;
  return depth >= DEEPEST || Object.values(value).some((inner) => isTooDeep(inner, depth + 1));
}
