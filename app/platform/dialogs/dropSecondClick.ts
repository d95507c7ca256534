/**
 * Ignores the rest of a double click whose first half has just opened a screen, closed a picker,
 * or opened or closed a dialog. Phones know no such click.
 */
export function dropSecondClick(): void {}
