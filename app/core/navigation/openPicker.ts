export interface Focusable {
  addListener(event: 'focus', listener: () => void): () => void;
}

interface Picker<Result> {
  /** Navigates to the picker. */
  open(): void;
  /** Takes the result out of the `NavigationStore`. */
  pop(): Result | undefined;
  onPicked(result: Result): void;
  /** Called when the user comes back without a choice. */
  onLeft?(): void;
}

/** Opens a picker. When the calling screen has the focus again, `onPicked` gets the choice. */
export function openPicker<Result>(screen: Focusable, { open, pop, onPicked, onLeft }: Picker<Result>): void {
  // Discards an old result, which would count as the choice if the user chooses nothing.
  pop();
  const stopListening = screen.addListener('focus', () => {
    stopListening();
    const result = pop();
    if (result !== undefined) onPicked(result);
    else onLeft?.();
  });
  open();
}
