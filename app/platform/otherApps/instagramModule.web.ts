import type { instagramModule as native } from './instagramModule';

export const instagramModule: typeof native = () => undefined;
