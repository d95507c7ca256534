/** For steps of which none says that it is the last: the work ends when no other has followed for `rest` ms. */
export function debounce(rest: number, onEnd: () => void): { step(): void; end(): void } {
  let resting: ReturnType<typeof setTimeout> | undefined;

  function end() {
    if (resting === undefined) return;
    clearTimeout(resting);
    resting = undefined;
    onEnd();
  }

  function step() {
    clearTimeout(resting);
    resting = setTimeout(end, rest);
  }

  return { step, end };
}
