export interface Focusable {
  addListener(event: 'focus', listener: () => void): () => void;
}

interface Picker<Result> {
  /** Navigates to the picker. */
  open(): void;
  /** Takes the result out of the navigation-results store. */
  pop(): Result | undefined;
  onPicked(result: Result): void;
  /** The user came back without a choice. */
  onLeft?(): void;
}

/** Opens a picker and hands over what it chose when the calling screen is shown again. */
export function openPicker<Result>(screen: Focusable, { open, pop, onPicked, onLeft }: Picker<Result>): void {
  // An old value that nobody took would come back as the choice of a user who chose nothing.
  pop();
  const stopListening = screen.addListener('focus', () => {
    stopListening();
    const result = pop();
    if (result !== undefined) onPicked(result);
    else onLeft?.();
  });
  open();
}
