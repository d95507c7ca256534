import type { clippedStyle as phoneStyle } from './clippedStyle';

// The browser scrolls what is merely hidden, as soon as the Tab key reaches something in there.
export const clippedStyle = { overflow: 'clip' } as unknown as typeof phoneStyle;
