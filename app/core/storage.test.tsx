// @vitest-environment happy-dom
import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { afterEach, expect, test, vi } from 'vitest';

import { crashLog } from '../platform/tracking/crashLog';
import { asyncStorage } from '../platform/storage/asyncStorage';
import * as storage from './storage';

vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);

afterEach(() => {
  vi.restoreAllMocks();
  window.localStorage.clear();
});

test('a stored false is a value', async () => {
  expect(storage.getBoolean('sound', true)).toBe(true);
  storage.setBoolean('sound', false);
  expect(storage.getBoolean('sound', true)).toBe(false);
  expect(await storage.save('flag', false)).toBe(true);
  expect(await storage.load('flag')).toBe(false);
});

test.each(['pro', '{"paneSize":{}}', '[]', '7', 'null'])(
  'a text that was stored plain is read: %s',
  (text) => {
    window.localStorage.setItem('sync:text', text);
    const mode = new storage.StoredValue('text', () => 'light', storage.isOneOf('light', text));
    expect(mode.get()).toBe(text);
    mode.set(text);
    expect(mode.get()).toBe(text);
  },
);

test('a value without a JSON form is not saved, and a text that is no JSON is not loaded', async () => {
  await storage.saveString('key', 'plain words');
  for (const value of [null, undefined, () => {}, 1n]) expect(await storage.save('key', value)).toBe(false);
  expect(await storage.loadString('key')).toBe('plain words');
  expect(await storage.load('key')).toBeUndefined();
});

test('a text may grow beyond local storage and shrink again', async () => {
  for (const text of ['short', 'long'.repeat(200_000), 'short again']) {
    await storage.saveString('cache', text);
    expect(await storage.loadString('cache')).toBe(text);
  }
});

test('a value that a full browser refuses stays until the app ends', () => {
  storage.setArray('modes', ['dark']);
  const refuse = () => {
    throw new DOMException('Full', 'QuotaExceededError');
  };
  const full = vi.spyOn(Storage.prototype, 'setItem').mockImplementation(refuse);
  storage.setArray('modes', ['light']);
  expect(storage.getArray('modes', [])).toEqual(['light']);
  full.mockRestore();
  storage.setArray('modes', ['dark']);
  expect(storage.getArray('modes', [])).toEqual(['dark']);
});

test('a broken storage rejects nothing, and only the common id reports it', async () => {
  const recorded = vi.spyOn(crashLog, 'record').mockImplementation(() => {});
  vi.spyOn(asyncStorage, 'getItem').mockRejectedValue(new Error('disk'));
  vi.spyOn(asyncStorage, 'setItem').mockRejectedValue(new Error('disk'));
  const answers = [
    storage.load('a'),
    storage.save('a', 1),
    storage.getWaitingForVerification(),
    storage.getCommonId(),
  ];
  expect(await Promise.all(answers)).toEqual([undefined, false, false, null]);
  expect(recorded.mock.calls).toEqual([['Unable to get common ID', new Error('disk')]]);
});

test('the common id is made once for each installation', async () => {
  const [first, second] = await Promise.all([storage.getCommonId(), storage.getCommonId()]);
  expect(first).toMatch(/^[\da-f]{8}-[\da-f]{4}-4[\da-f]{3}-[89ab][\da-f]{3}-[\da-f]{12}$/);
  expect([second, await storage.getCommonId()]).toEqual([first, first]);
  window.localStorage.clear();
  expect(await storage.getCommonId()).not.toBe(first);
});

test('every component with the key re-renders, and its value is stable between changes', () => {
  const drawn = vi.fn<(pair: [string[], (value: string[]) => void]) => void>();
  function Recent() {
    const pair = storage.useStorage<string[]>('recent', []);
    drawn(pair);
    return <p>[{pair[0].join()}]</p>;
  }
  const page = document.createElement('div');
  const root = createRoot(page);
  const draw = () => act(() => root.render([<Recent key="a" />, <Recent key="b" />]));

  draw();
  draw();
  const [value, setValue] = drawn.mock.calls[0]![0];
  expect(drawn.mock.calls[2]![0][0]).toBe(value);
  act(() => setValue(['x']));
  expect(page.textContent).toBe('[x][x]');
  act(() => storage.setArray('recent', ['y', 'z']));
  expect(page.textContent).toBe('[y,z][y,z]');
});
