import { mkdirSync } from 'node:fs';
import { readFile, rm, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import { filePath, type Bucket } from '../../app/platform/backend/protocol.ts';
import type { Clock } from '../base/Clock.ts';
import type { Database } from '../base/Database.ts';
import { newId } from '../base/newId.ts';
import { Refusal } from '../base/Refusal.ts';
import { fileLocation, type FileLocation } from './fileLocation.ts';
import { mediaType } from './mediaType.ts';

export interface StoredFile {
  id: string;
  ownerId: string | null;
  type: string;
  size: number;
}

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

  /** Answers the file's address in its stored form, as a path. */
  async add(bucket: Bucket, path: string, bytes: Uint8Array, ownerId: string | null): Promise<string> {
    const file = { id: newId(), ownerId, type: mediaType(bytes), size: bytes.length };
    await writeFile(this.diskPath(file), bytes);
    // Asked only now: while the bytes were being written, somebody else may have taken the place.
    const previous = this.find({ bucket, path });
    if (previous && previous.ownerId !== ownerId) {
      await this.#erase(file);
      throw new Refusal('permission-denied', 'This file belongs to somebody else.');
    }
    this.#db.run(
      `INSERT OR REPLACE INTO files (bucket, path, id, ownerId, type, size, created)
       VALUES (:bucket, :path, :id, :ownerId, :type, :size, :now)`,
      { bucket, path, ...file, now: this.#clock.now() },
    );
    if (previous) await this.#erase(previous);
    return filePath(bucket, path);
  }

  find({ bucket, path }: FileLocation): StoredFile | undefined {
    const sql = 'SELECT id, ownerId, type, size FROM files WHERE bucket = :bucket AND path = :path';
    return this.#db.get<StoredFile>(sql, { bucket, path });
  }

  /** `address` in its stored form. Undefined when it is not one of this server's files. */
  async read(address: string): Promise<Buffer | undefined> {
    const location = fileLocation(address);
    const file = location && this.find(location);
    return file && readFile(this.diskPath(file));
  }

  diskPath(file: { id: string }): string {
    return join(this.#folder, file.id);
  }

  /** What he added below /assets/ and /cards/ stays: other people's work shows it. */
  async removeUserFolder(uid: string): Promise<void> {
    const removed = this.#db.all<{ id: string }>(
      `DELETE FROM files WHERE ownerId = :uid AND path GLOB '/users/*' RETURNING id`,
      { uid },
    );
    await Promise.all(removed.map((file) => this.#erase(file)));
  }

  #erase(file: { id: string }): Promise<void> {
    return rm(this.diskPath(file), { force: true });
  }
}
