/** In points. What moves less than this is a tap, and presses what lies under it. */
export const LEAST_DRAG = 8;
