/** Debounce: calls `onEnd` when no `step` has followed for `delay` ms, or at once when `end` is called. */
export function debounce(delay: number, onEnd: () => void): { step(): void; end(): void } {
  let timer: ReturnType<typeof setTimeout> | undefined;

  function end() {
    if (timer === undefined) return;
    clearTimeout(timer);
    timer = undefined;
    onEnd();
  }

  function step() {
    clearTimeout(timer);
    timer = setTimeout(end, delay);
  }

  return { step, end };
}
