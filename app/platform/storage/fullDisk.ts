import type { SyncTexts } from './syncTexts';

/** If the disk is full, keeps texts in memory until the app ends. Otherwise users could not even type. */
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
