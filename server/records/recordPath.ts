import { ApiError } from '../base/ApiError.ts';

export interface RecordPath {
  collection: 'users' | 'usernames';
  key: string;
  field?: string;
}

/** Accepts only complete paths of single records, so nobody can list a collection. */
export function parsePath(path: string): RecordPath {
  const [collection, key, field, ...deeper] = path.split('/');
  if (key && field !== '' && deeper.length === 0) {
    if (collection === 'users') return { collection, key, field };
    if (collection === 'usernames' && field === undefined) return { collection, key };
  }
  throw new ApiError('permission-denied', 'There is no such record.');
}
