/** Long enough for the browser to open a dialog. An impatient second tap must not count. */
const OPENING_MS = 1000;

/**
 * Resolves at the user's next press in the page. For dialogs of the browser that don't report that they have
 * closed: they cover the page, so it can't be pressed earlier.
 */
export const nextPress = (): Promise<void> =>
  new Promise((resolve) =>
    setTimeout(
      () => addEventListener('pointerdown', () => resolve(), { capture: true, once: true }),
      OPENING_MS,
    ),
  );
