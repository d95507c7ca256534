import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { beforeEach, expect, onTestFinished, test } from 'vitest';

import { Database } from './Database.ts';

let folder: string;
let db: Database;

beforeEach(() => {
  folder = mkdtempSync(join(tmpdir(), 'kovira-storing-'));
  db = new Database(join(folder, 'data.sqlite'));
  db.exec('CREATE TABLE notes (text TEXT)');
  db.insert('notes', { text: 'first' });
  onTestFinished(() => {
    db.close();
    rmSync(folder, { recursive: true, force: true });
  });
});

const add = (text: string) => db.insert('notes', { text });
const notes = () => db.all<{ text: string }>('SELECT text FROM notes').map(({ text }) => text);

test('on a full disk a transaction is undone and says why, and optional writes are skipped', () => {
  db.exec('PRAGMA max_page_count = 1');
  const fill = () => {
    add('second');
    add('x'.repeat(10_000));
  };
  expect(() => db.transaction(fill)).toThrow('disk is full');
  expect(() => add('x'.repeat(10_000))).toThrow('disk is full');
  db.transactionIfPossible(fill);
  // Within a larger transaction, an optional write must not be lost unnoticed.
  expect(() => db.transaction(() => db.transactionIfPossible(fill))).toThrow('disk is full');
  expect(notes()).toEqual(['first']);
  db.transaction(() => add('third'));
  expect(notes()).toEqual(['first', 'third']);
});

test('nothing is stored in a data file that was deleted, or replaced by another', ({ skip }) => {
  skip(process.platform === 'win32', 'Windows lets nobody delete an open file.');
  rmSync(folder, { recursive: true });
  expect(() => add('second')).toThrow('was deleted');
  expect(() => db.transaction(() => add('second'))).toThrow('was deleted');
  expect(notes()).toEqual(['first']);
});
