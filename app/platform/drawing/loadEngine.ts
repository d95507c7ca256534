/** Resolves when a module that imports Skia may be loaded. Phones have the engine built in. */
export const loadEngine = async (): Promise<void> => {};
