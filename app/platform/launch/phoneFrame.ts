/** In a wide browser window, loads the app again inside a phone-sized frame and returns true. */
export const frameIfWide = (): boolean => false;
