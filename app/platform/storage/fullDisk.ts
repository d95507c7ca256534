import type { SyncTexts } from './syncTexts';

/**
 * Keeps a text in memory until the app ends if the disk is full. Otherwise the user could not even go on
 * typing.
 */
export function withMemoryFallback(disk: Omit<SyncTexts, 'onChangeElsewhere'>) {
  const memory = new Map<string, string>();
  return {
    get: (key: string) => memory.get(key) ?? disk.get(key),
    set(key: string, text: string) {
      try {
        disk.set(key, text);
        memory.delete(key);
      } catch {
        memory.set(key, text);
      }
    },
    remove(key: string) {
      disk.remove(key);
      memory.delete(key);
    },
    keys: () => [...new Set([...disk.keys(), ...memory.keys()])],
  };
}
