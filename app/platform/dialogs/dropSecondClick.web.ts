import type { dropSecondClick as phoneHalf } from './dropSecondClick';

const DOUBLE_CLICK_MS = 500;

// It would press whatever has come to lie under the pointer.
export const dropSecondClick: typeof phoneHalf = () => {
  const ended = new AbortController();
  setTimeout(() => ended.abort(), DOUBLE_CLICK_MS);
  const options = { capture: true, signal: ended.signal };
  const drop = (event: MouseEvent) => event.detail > 1 && event.stopPropagation();
  window.addEventListener('click', drop, options);
  // A backdrop answers to the mouse's button, not to the click. A new first click ends the watch.
  window.addEventListener('mousedown', (down) => (down.detail > 1 ? drop(down) : ended.abort()), options);
};
