import { createHash, randomUUID } from 'node:crypto';
import { existsSync, globSync, mkdirSync, readdirSync, readFileSync } from 'node:fs';
import { rename, rm, writeFile } from 'node:fs/promises';
import { extname, join } from 'node:path';
import { Piscina } from 'piscina';
import sharp from 'sharp';

import { fileStream } from '../base/fileStream.ts';
import { turns } from '../base/turns.ts';
import type { PictureOrder } from './composeInWorker.ts';
import { findRecipe } from './pictureFamilies.ts';

const shortHash = (content: string) => createHash('sha256').update(content).digest('hex').slice(0, 20);

/** Changes with the code that draws, so that nobody is shown yesterday's art from the disk. */
function artVersion(): string {
  const cwd = join(import.meta.dirname, '../..');
  const files = globSync(['server/pictures/**/*.ts', 'app/{cards,game}/season*.ts'], { cwd });
  const sources = files.filter((file) => !file.endsWith('.test.ts')).sort();
  return shortHash(sources.map((file) => readFileSync(join(cwd, file), 'utf8')).join(''));
}

/** Draws each picture once and keeps it in a folder. */
export class DrawnPictures {
  readonly #folder: string;
  readonly #version = artVersion();
  readonly #underWay = new Map<string, Promise<Uint8Array<ArrayBuffer>>>();
  // Node has four threads for slow work; one stays free for files and passwords.
  readonly #inTurn = turns(3);
  readonly #composer = new Piscina<PictureOrder, string>({
    filename: join(import.meta.dirname, 'composeInWorker.ts'),
    name: 'compose',
    minThreads: 0,
    maxThreads: 1,
    idleTimeout: 600_000,
  });
  readonly #capacity: number;
  readonly #kept: Set<string>;

  /** Past `capacity` files, an old one goes for each new one. */
  constructor(folder: string, capacity = 20_000) {
    mkdirSync(folder, { recursive: true });
    this.#folder = folder;
    this.#capacity = capacity;
    this.#kept = new Set(readdirSync(folder).map((name) => join(folder, name)));
  }

  async get(order: PictureOrder) {
    // Named by a hash: nothing in an address can point outside the folder.
    const file = join(this.#folder, shortHash(this.#version + order.path) + extname(order.path));
    const bytes = existsSync(file) ? undefined : await this.#inTurn(() => this.#drawOnce(order, file));
    // Only a full disk leaves the picture itself to be answered.
    return bytes && !existsSync(file) ? bytes : fileStream(file);
  }

  #drawOnce(order: PictureOrder, file: string) {
    // Drawn while this asker waited for his turn.
    if (existsSync(file)) return undefined;
    const picture =
      this.#underWay.get(file) ?? this.#drawAndKeep(order, file).finally(() => this.#underWay.delete(file));
    this.#underWay.set(file, picture);
    return picture;
  }

  async #drawAndKeep(order: PictureOrder, file: string) {
    const bytes = await this.#draw(order);
    await keep(file, bytes);
    const [oldest] = this.#kept.add(file);
    if (this.#kept.size > this.#capacity && this.#kept.delete(oldest!)) await rm(oldest!, { force: true });
    return bytes;
  }

  async #draw(order: PictureOrder): Promise<Buffer<ArrayBuffer>> {
    const image = sharp(Buffer.from(await this.#composer.run(order)));
    const { format } = findRecipe(order.path, order.scene)!;
    if (format === 'png') return image.png({ adaptiveFiltering: true }).toBuffer();
    if (format === 'webp') return image.webp({ quality: 90, smartSubsample: true }).toBuffer();
    return image.jpeg({ quality: 86, chromaSubsampling: '4:4:4' }).toBuffer();
  }
}

/** Renamed into place, so that a reader never finds half a file. A full disk costs only the keeping. */
async function keep(file: string, bytes: Buffer): Promise<void> {
  const draft = `${file}.${randomUUID()}`;
  try {
    await writeFile(draft, bytes);
    await rename(draft, file);
  } catch (error) {
    console.warn('A picture could not be saved:', error);
    // Half a picture would take the last room for good.
    await rm(draft, { force: true });
  }
}
