import { ApiError } from './ApiError.ts';

/** Nothing can be stored at present, and the message says why. Reading goes on. */
export class StorageError extends ApiError {
  constructor(reason: string) {
    super('unavailable', reason);
  }
}

/** From the system, and from SQLite for its file and for the index that its readers share. */
const fullDisk: unknown[] = ['ENOSPC', 13, 4874];

/** What a failed write is to be thrown as. */
export function storingError(error: unknown): unknown {
  const { code, errcode } = error as { code?: string; errcode?: number };
  return fullDisk.includes(errcode ?? code)
    ? new StorageError("The server's disk is full, so nothing can be stored.")
    : error;
}
