/** A mouse can't swipe, so in the browser its wheel moves a row where there is nothing to scroll down. */
export function letWheelScrollRows(): void {}
