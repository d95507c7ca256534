import { useCallback, useMemo, useSyncExternalStore } from 'react';

import { newUuid } from '../platform/device/uuid';
import { asyncStorage } from '../platform/storage/asyncStorage';
import { syncStorage } from '../platform/storage/syncStorage';
import { logError } from './errors/logError';

// Values that are stored on the device. Use a `StoredValue` if several places share it, `useStorage` if only
// one component uses it, and `getBoolean` and the like if no component shows it.

const COMMON_ID_KEY = '__koviraDeviceCommonId__';
const WAITING_FOR_VERIFICATION_KEY = '__WaitingForVerificationKey__';

type Validity = (value: unknown) => boolean;

const kindOf = (value: unknown) => (Array.isArray(value) ? 'array' : typeof value);

const isLike =
  (fallback: unknown): Validity =>
  (value) =>
    kindOf(value) === kindOf(fallback);

/** Reads a stored value: JSON, or plain text from an earlier build. Such a text can look like JSON. */
function parsed<T>(text: string | undefined, fallback: T, isValid = isLike(fallback)): T {
  if (text === undefined) return fallback;
  let value: unknown = text;
  try {
    value = JSON.parse(text);
  } catch {}
  return (isValid(value) ? value : isValid(text) ? text : fallback) as T;
}

const stored = <T>(key: string, fallback: T): T => parsed(syncStorage.snapshot(key), fallback);

export const getBoolean = (key: string, fallback: boolean): boolean => stored(key, fallback);
export const getArray = <T>(key: string, fallback: T[]): T[] => stored(key, fallback);
export const setBoolean = (key: string, flag: boolean): void => syncStorage.set(key, flag);
export const setArray = (key: string, array: readonly unknown[]): void => syncStorage.set(key, array);

/**
 * Like `useState`, but the value is stored, and all components with the same key share it. It stays the same
 * object until it changes. A stored value that `isValid` rejects is read as the fallback.
 */
export function useStorage<T>(key: string, fallback: T, isValid?: Validity): [T, (value: T) => void] {
  const subscribe = useCallback((onChange: () => void) => syncStorage.watch(key, onChange), [key]);
  const stored = useSyncExternalStore(subscribe, () => syncStorage.snapshot(key));
  // Compared as text: an inline fallback is a new object at each render and would restart effects.
  const text = stored ?? JSON.stringify(fallback);
  // oxlint-disable-next-line react-hooks/exhaustive-deps
  const value = useMemo(() => parsed(stored, fallback, isValid), [text]);
  const setValue = useCallback((next: T) => syncStorage.set(key, next), [key]);
  return [value, setValue];
}

/** A stored value that several screens share, and that is also read and changed outside of components. */
export class StoredValue<T> {
  readonly key: string;
  readonly fallback: () => T;
  readonly isValid: Validity;

  constructor(key: string, fallback: () => T, isValid: Validity) {
    this.key = key;
    this.fallback = fallback;
    this.isValid = isValid;
  }

  readonly get = (): T => parsed(syncStorage.snapshot(this.key), this.fallback(), this.isValid);
  readonly set = (value: T): void => syncStorage.set(this.key, value);
  readonly update = (change: (value: T) => T): void => this.set(change(this.get()));
}

export function useStored<T>({ key, fallback, isValid }: StoredValue<T>): T {
  return useStorage(key, fallback(), isValid)[0];
}

export const isOneOf =
  (...values: unknown[]): Validity =>
  (value) =>
    values.includes(value);

export const isListOf =
  (isItem: Validity): Validity =>
  (value) =>
    Array.isArray(value) && value.every(isItem);

export const hasTexts =
  (...fields: string[]): Validity =>
  (value) =>
    fields.every((field) => typeof (value as Record<string, unknown> | null)?.[field] === 'string');

// The asynchronous storage. None of these functions rejects.

export async function loadString(key: string): Promise<string | undefined> {
  try {
    return (await asyncStorage.getItem(key)) ?? undefined;
  } catch {
    return undefined;
  }
}

export async function saveString(key: string, text: string | null | undefined): Promise<boolean> {
  if (text === null || text === undefined) return false;
  try {
    await asyncStorage.setItem(key, text);
    return true;
  } catch {
    return false;
  }
}

export async function load<T = unknown>(key: string): Promise<T | undefined> {
  const text = await loadString(key);
  try {
    return text === undefined ? undefined : (JSON.parse(text) as T);
  } catch {
    return undefined;
  }
}

export async function save(key: string, value: unknown): Promise<boolean> {
  if (value === null) return false;
  try {
    return await saveString(key, JSON.stringify(value));
  } catch {
    return false;
  }
}

async function readOrMakeCommonId(): Promise<string | null> {
  try {
    const stored = await asyncStorage.getItem(COMMON_ID_KEY);
    if (stored) return stored;
    const id = newUuid();
    await asyncStorage.setItem(COMMON_ID_KEY, id);
    return id;
  } catch (error) {
    logError('Unable to get common ID', error);
    return null;
  }
}

let commonIdLookup: Promise<string | null> | undefined;

/** The id of this installation. Simultaneous calls share one lookup, or each would create its own id. */
export function getCommonId(): Promise<string | null> {
  commonIdLookup ??= readOrMakeCommonId().finally(() => {
    commonIdLookup = undefined;
  });
  return commonIdLookup;
}

export const getWaitingForVerification = async () => Boolean(await load(WAITING_FOR_VERIFICATION_KEY));
export const setWaitingForVerification = (waiting: boolean) => save(WAITING_FOR_VERIFICATION_KEY, waiting);
