import { mkdirSync } from 'node:fs';
import { readFile, rm, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import sharp from 'sharp';

import { filePath, type Bucket } from '../../app/platform/backend/protocol.ts';
import type { Clock } from '../base/Clock.ts';
import type { Database } from '../base/Database.ts';
import { newId } from '../base/newId.ts';
import { Refusal } from '../base/Refusal.ts';
import { fileAddress } from './fileAddress.ts';
import { mediaType } from './mediaType.ts';

export interface StoredFile {
  id: string;
  address: string;
  ownerId: string | null;
  type: string;
  size: number;
  /** In pixels. Null unless it is a picture. */
  width: number | null;
  height: number | null;
}

export const MEGABYTE = 1024 * 1024;

/** What one account may store. Accounts without a verified address cost nothing to make. */
const allowance = { verified: 2000 * MEGABYTE, other: 50 * MEGABYTE };

/** What a file counts at least: else empty ones could be stored without end. */
const SMALLEST_FILE = 16 * 1024;

/** Addresses are in their stored form here: paths that start with "/files/". */
export class Files {
  readonly #db: Database;
  readonly #clock: Clock;
  readonly #folder: string;

  constructor(db: Database, clock: Clock, folder: string) {
    this.#db = db;
    this.#clock = clock;
    this.#folder = folder;
    mkdirSync(folder, { recursive: true });
  }

  /** Answers the file's address. */
  async add(bucket: Bucket, path: string, bytes: Uint8Array, ownerId: string | null): Promise<string> {
    const address = filePath(bucket, path);
    await this.put(address, bytes, ownerId);
    return address;
  }

  async put(address: string, bytes: Uint8Array, ownerId: string | null): Promise<void> {
    this.checkRoom(ownerId, bytes.length);
    const type = mediaType(bytes);
    const file = {
      id: newId(),
      address,
      ownerId,
      type,
      size: bytes.length,
      ...(await pixelSize(bytes, type)),
    };
    await writeFile(this.diskPath(file), bytes);
    // Asked only now: while the bytes were being written, another upload may have taken the place or the room.
    const previous = this.find(address);
    try {
      if (previous && previous.ownerId !== ownerId)
        throw new Refusal('permission-denied', 'This file belongs to somebody else.');
      this.checkRoom(ownerId, file.size);
    } catch (refusal) {
      await this.#erase(file);
      throw refusal;
    }
    this.#db.run(
      `INSERT OR REPLACE INTO files (address, id, ownerId, type, size, width, height, created)
       VALUES (:address, :id, :ownerId, :type, :size, :width, :height, :now)`,
      { ...file, now: this.#clock.now() },
    );
    if (previous) await this.#erase(previous);
  }

  checkRoom(uid: string | null, size: number): void {
    if (uid === null) return;
    const { used } = this.#db.get<{ used: number }>(
      'SELECT total(max(size, :smallest)) AS used FROM files WHERE ownerId = :uid',
      { uid, smallest: SMALLEST_FILE },
    )!;
    if (used + size > allowance[this.#isVerified(uid) ? 'verified' : 'other'])
      throw new Refusal('too-large', 'This account has no room for more files.');
  }

  find(address: string): StoredFile | undefined {
    return this.#db.get('SELECT * FROM files WHERE address = :address', { address: fileAddress(address) });
  }

  async read(address: string): Promise<Buffer | undefined> {
    const file = this.find(address);
    return file && readFile(this.diskPath(file));
  }

  diskPath(file: { id: string }): string {
    return join(this.#folder, file.id);
  }

  /** What a verified user added below /assets/ and /cards/ stays: other people's work shows it. */
  async removeFilesOf(uid: string): Promise<void> {
    const removed = this.#db.all<{ id: string }>(
      `DELETE FROM files WHERE ownerId = :uid AND (NOT :verified OR instr(address, '/users/' || :uid || '/')) RETURNING id`,
      { uid, verified: this.#isVerified(uid) },
    );
    await Promise.all(removed.map((file) => this.#erase(file)));
  }

  #isVerified(uid: string): boolean {
    return this.#db.get('SELECT 1 FROM accounts WHERE id = :uid AND emailVerified', { uid }) !== undefined;
  }

  #erase(file: { id: string }): Promise<void> {
    return rm(this.diskPath(file), { force: true });
  }
}

async function pixelSize(bytes: Uint8Array, type: string) {
  const unknown = { width: null, height: null };
  if (!type.startsWith('image/')) return unknown;
  try {
    return (await sharp(bytes).metadata()).autoOrient;
  } catch {
    return unknown;
  }
}
