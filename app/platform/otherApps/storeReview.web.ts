import type * as Phones from './storeReview';

export const requestReview: typeof Phones.requestReview = () =>
  Promise.reject(new Error('A browser has no store to review the app in'));
