export type Unsubscribe = () => void;

export class Listeners<T = void> {
  private readonly listeners = new Set<(value: T) => void>();

  add = (listener: (value: T) => void): Unsubscribe => {
    // The wrapper allows adding a function twice and removing it once.
    const entry = (value: T) => listener(value);
    this.listeners.add(entry);
    return () => void this.listeners.delete(entry);
  };

  emit(value: T): void {
    for (const listener of Array.from(this.listeners)) listener(value);
  }
}
