const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null;

/** The value at a path such as "user.blockedUsers". A null or absent step on the way is the answer. */
export function get(value: unknown, path: string): unknown {
  return path
    .split('.')
    .reduce((current, key) => (current === null ? null : (current as Record<string, unknown>)?.[key]), value);
}

export function has(value: unknown, path: string): boolean {
  let current = value;
  for (const key of path.split('.')) {
    if (!isRecord(current) || !(key in current)) return false;
    current = current[key];
  }
  return true;
}
