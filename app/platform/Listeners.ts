export type Unsubscribe = () => void;

export class Listeners<T = void> {
  private readonly listeners = new Set<(value: T) => void>();

  add = (listener: (value: T) => void): Unsubscribe => {
    // Wrapped, so that one function can be added twice and removed once.
    const entry = (value: T) => listener(value);
    this.listeners.add(entry);
    return () => void this.listeners.delete(entry);
  };

  emit(value: T): void {
    for (const listener of Array.from(this.listeners)) listener(value);
  }
}
