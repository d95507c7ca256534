import type * as Phones from './styles';

// The browser scrolls what is merely hidden, as soon as the Tab key reaches something in there.
export const clippedStyle = { overflow: 'clip' } as unknown as typeof Phones.clippedStyle;

export const roomAround = {
  overflowY: 'auto',
  overscrollBehavior: 'contain',
  scrollbarWidth: 'none',
} as typeof Phones.roomAround;

// Unlike that of a centred content, its top can be scrolled to.
export const inTheMiddle: typeof Phones.inTheMiddle = { margin: 'auto' };

// The Tab key would still walk through what is only transparent.
export const hiddenStyle = { visibility: 'hidden' } as typeof Phones.hiddenStyle;

export const movingStyle = { willChange: 'transform' } as typeof Phones.movingStyle;

// The page is never mirrored, and refuses this style.
export const leftToRight: typeof Phones.leftToRight = {};
