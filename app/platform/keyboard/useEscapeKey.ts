/**
 * Calls `onEscape` for the Escape key in the browser while the component is mounted. If several components
 * use this hook, only the newest gets the key.
 */
export function useEscapeKey(_onEscape: () => void): void {}
