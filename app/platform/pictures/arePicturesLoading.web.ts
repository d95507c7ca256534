import type { arePicturesLoading as phoneHalf } from './arePicturesLoading';

export const arePicturesLoading: typeof phoneHalf = () =>
  [...document.images].some(({ complete }) => !complete);
