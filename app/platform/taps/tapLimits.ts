/** The longest time between the two halves of a double tap. */
export const DOUBLE_TAP_MS = 350;

/** In points. A finger that moves less than this makes a tap. */
export const MIN_DRAG = 8;
