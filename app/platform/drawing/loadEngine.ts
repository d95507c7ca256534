/** Loads Skia. In the browser, modules that import Skia can be loaded only afterwards. */
export const loadEngine = async (): Promise<void> => {};
