/** A browser forgets how far a list was scrolled once another screen covers it, and would show its start again. */
export function keepScrollPlaces(): void {}
