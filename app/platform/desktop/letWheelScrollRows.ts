/**
 * In the browser, lets the mouse wheel scroll a horizontal row if nothing under the pointer scrolls
 * vertically.
 */
export function letWheelScrollRows(): void {}
