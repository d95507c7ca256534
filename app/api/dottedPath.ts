const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null;

/** The value at a path such as "user.blockedUsers", or undefined if a step is missing. */
export const valueAt = (value: unknown, path: string): unknown =>
  path.split('.').reduce((current, key) => (isRecord(current) ? current[key] : undefined), value);

/** Returns a copy with another value at the path. If a step is missing, nothing changes. */
export function withValueAt<Whole>(whole: Whole, path: string, value: unknown): Whole {
  if (!isRecord(whole)) return whole;
  const [key = '', ...rest] = path.split('.');
  const inner = rest.length > 0 ? withValueAt(whole[key], rest.join('.'), value) : value;
  return Object.assign(Array.isArray(whole) ? [] : {}, whole, { [key]: inner });
}
