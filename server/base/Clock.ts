/** The server's time, in milliseconds since 1970. Tests set it; it goes on ticking from there. */
export class Clock {
  #offset = 0;

  now(): number {
    return Date.now() + this.#offset;
  }

  set(time: number): void {
    this.#offset = time - Date.now();
  }

  advance(milliseconds: number): void {
    this.#offset += milliseconds;
  }
}
