/**
 * Loads Skia. In the browser, modules that import Skia may be loaded only afterwards. Phones have it built
 * in.
 */
export const loadEngine = async (): Promise<void> => {};
