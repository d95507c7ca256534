/** In ms, from one tap of a double tap to the next. */
export const DOUBLE_TAP_MS = 350;

/** In points. What moves less than this is a tap, and presses what lies under it. */
export const MIN_DRAG = 8;
