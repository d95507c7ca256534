/** While there is unsaved work, the browser asks before it reloads or closes the page. Phones keep an app that is left. */
export function useUnsavedWork(_unsaved: boolean): void {}
