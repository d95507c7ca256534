import { Asset } from 'expo-asset';
import { loadAsync } from 'expo-font';

import type * as Phones from './fontFiles';

export const loadFonts: typeof Phones.loadFonts = (first, later) => {
  // As rules of a style sheet, where the picture of a view looks for its fonts.
  document.head.appendChild(document.createElement('style')).textContent = Object.entries(later)
    .map(([name, file]) => `@font-face { font-family: "${name}"; src: url("${Asset.fromModule(file).uri}") }`)
    .join('\n');
  return loadAsync(first);
};
