import type { instagramModule as phoneHalf } from './instagramModule';

export const instagramModule: typeof phoneHalf = () => undefined;
