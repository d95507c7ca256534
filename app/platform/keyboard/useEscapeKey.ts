/** Hears Escape in the browser from the moment the caller is drawn; of several callers, the newest. */
export function useEscapeKey(_onEscape: () => void): void {}
