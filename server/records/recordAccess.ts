import { isDeepStrictEqual } from 'node:util';

import { UsernameValidator } from '../../app/accounts/validators.ts';
import type { RecordValue } from '../../app/platform/backend/protocol.ts';
import { deleteAccount } from '../accounts/deleteAccount.ts';
import { ApiError } from '../base/ApiError.ts';
import type { Services } from '../Services.ts';
import { createUser } from '../users/users.ts';
import { parsePath } from './recordPath.ts';
import type { UserRecord } from './Records.ts';

const MAX_RECORD_SIZE = 8 * 1024;

export function checkReadPermission(uid: string, path: string): void {
  const { collection, key } = parsePath(path);
  if (collection === 'users' && key !== uid) deny('Only the user can open their own record.');
}

/**
 * Null removes the record. Everything is done synchronously, except for removing the files of a deleted
 * account.
 */
export async function writeRecord(services: Services, uid: string, path: string, value: RecordValue) {
  checkReadPermission(uid, path);
  const { collection, key, field } = parsePath(path);
  if (collection === 'usernames') writeClaim(services, uid, key, value);
  else if (field !== undefined) mergeRecord(services, uid, `users/${uid}`, { [field]: value });
  else if (value === null) await deleteAccount(services, uid);
  else if (typeof value === 'object' && !Array.isArray(value)) saveFields(services, uid, {}, value);
  else throw new ApiError('bad-request', 'A record must be an object with named fields.');
}

export function mergeRecord(services: Services, uid: string, path: string, fields: UserRecord): void {
  if (path !== `users/${uid}`) deny('Only your own record can be merged into.');
  saveFields(services, uid, services.records.userRecord(uid) ?? {}, fields);
}

/**
 * Compare and swap: the comparison and the write are synchronous, so only one of two concurrent swaps
 * commits.
 */
export async function swapRecord(
  services: Services,
  uid: string,
  { path, expected, value }: { path: string; expected: RecordValue; value: RecordValue },
) {
  checkReadPermission(uid, path);
  const committed = isDeepStrictEqual(services.records.read(path), expected);
  if (committed) await writeRecord(services, uid, path, value);
  return { committed, value: services.records.read(path) };
}

function writeClaim(services: Services, uid: string, name: string, value: RecordValue): void {
  if (value === uid) return claim(services, uid, name);
  if (value !== null) deny('A username can only be claimed with your own ID.');
  if ((services.records.ownerOfName(name) ?? uid) !== uid) deny('This name belongs to somebody else.');
  services.records.freeName(name);
}

function claim({ records }: Services, uid: string, name: RecordValue | undefined): asserts name is string {
  if (typeof name !== 'string' || !UsernameValidator(name)) deny('This is not a user name.');
  if (!records.reserveName(name, uid)) deny('This name belongs to somebody else.');
}

function saveFields(services: Services, uid: string, stored: UserRecord, fields: UserRecord): void {
  if (Object.hasOwn(fields, 'active')) deny('Only the server writes "active".');
  const record = Object.fromEntries(
    Object.entries({ ...stored, ...fields }).filter(([, value]) => value !== null),
  );
  if (JSON.stringify(record).length > MAX_RECORD_SIZE)
    throw new ApiError('too-large', 'The record is too large.');

  services.db.transaction(() => {
    const { username } = fields;
    if (username !== undefined && username !== null) {
      // An anonymous account writes its record before it claims the name, so this must not take another
      // user's name.
      claim(services, uid, username);
      createUser(services, { id: uid, username });
      record.active = true;
    }
    if (services.records.userRecord(uid)?.active) record.active = true;
    services.records.saveUserRecord(uid, record);
  });
}

function deny(reason: string): never {
  throw new ApiError('permission-denied', reason);
}
