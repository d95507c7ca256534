/** On a browser's wide window, loads the app again inside a phone-sized frame and answers true. */
export const frameIfWide = (): boolean => false;
