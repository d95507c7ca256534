import { ApiError } from './ApiError.ts';

/** Nothing can be stored at present, and the message says why. Reading still works. */
export class StorageError extends ApiError {
  constructor(reason: string) {
    super('unavailable', reason);
  }
}

/** The operating system's error code, and SQLite's for the data file and for its shared-memory file. */
const fullDisk: unknown[] = ['ENOSPC', 13, 4874];

/** Turns the error of a full disk into a `StorageError` and returns any other error unchanged. */
export function storingError(error: unknown): unknown {
  const { code, errcode } = error as { code?: string; errcode?: number };
  return fullDisk.includes(errcode ?? code)
    ? new StorageError("The server's disk is full, so nothing can be stored.")
    : error;
}
