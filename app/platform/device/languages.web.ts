import type { Languages } from './languages';

export const languages: Languages = {
  preferred: () => (typeof window === 'undefined' ? [] : [...window.navigator.languages]),
};
