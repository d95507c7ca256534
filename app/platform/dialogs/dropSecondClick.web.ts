import type { dropSecondClick as phoneHalf } from './dropSecondClick';

const DOUBLE_CLICK_MS = 500;

// It would press whatever has come to lie under the pointer.
export const dropSecondClick: typeof phoneHalf = () => {
  const drop = (click: MouseEvent) => click.detail > 1 && click.stopPropagation();
  document.addEventListener('click', drop, { capture: true, signal: AbortSignal.timeout(DOUBLE_CLICK_MS) });
};
