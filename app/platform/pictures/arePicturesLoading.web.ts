import type { arePicturesLoading as native } from './arePicturesLoading';

export const arePicturesLoading: typeof native = () => [...document.images].some(({ complete }) => !complete);
