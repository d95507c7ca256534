import { ApiError } from '../base/ApiError.ts';

export interface RecordPath {
  collection: 'users' | 'usernames';
  key: string;
  field?: string;
}

/** Only whole, exact paths pass, so there is no way to name a collection and list it. */
export function parsePath(path: string): RecordPath {
  const [collection, key, field, ...deeper] = path.split('/');
  if (key && field !== '' && deeper.length === 0) {
    if (collection === 'users') return { collection, key, field };
    if (collection === 'usernames' && field === undefined) return { collection, key };
  }
  throw new ApiError('permission-denied', 'There is no such record.');
}
