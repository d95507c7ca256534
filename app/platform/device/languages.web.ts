import type * as Phones from './languages';

export const preferredLanguages: typeof Phones.preferredLanguages = () =>
  typeof window === 'undefined' ? [] : [...window.navigator.languages];
