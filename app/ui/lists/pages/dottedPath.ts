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

/** A copy with another value at the path. Where the path breaks off, nothing changes. */
export function withValueAt<Whole>(whole: Whole, path: string, value: unknown): Whole {
  if (!isRecord(whole)) return whole;
  const [key = '', ...rest] = path.split('.');
  const inner = rest.length > 0 ? withValueAt(whole[key], rest.join('.'), value) : value;
  return Object.assign(Array.isArray(whole) ? [] : {}, whole, { [key]: inner });
}
