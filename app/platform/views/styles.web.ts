import type * as Phones from './styles';

// With `overflow: hidden`, the browser scrolls the view when the Tab key reaches a clipped control.
export const clippedStyle = { overflow: 'clip' } as unknown as typeof Phones.clippedStyle;

export const roomAround = {
  overflowY: 'auto',
  overscrollBehavior: 'contain',
  scrollbarWidth: 'none',
} as typeof Phones.roomAround;

// If the content were centred by its parent, the user could not scroll to its top.
export const inTheMiddle: typeof Phones.inTheMiddle = { margin: 'auto' };

// The Tab key still reaches controls that are only transparent.
export const hiddenStyle = { visibility: 'hidden' } as typeof Phones.hiddenStyle;

export const movingStyle = { willChange: 'transform' } as typeof Phones.movingStyle;

// The page is never mirrored, and react-native-web doesn't accept this style.
export const leftToRight: typeof Phones.leftToRight = {};
