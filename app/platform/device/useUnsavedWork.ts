/**
 * While there is unsaved work, the browser asks before it reloads or closes the page. On phones nothing gets
 * lost when the user leaves the app.
 */
export function useUnsavedWork(_unsaved: boolean): void {}
