import { Asset } from 'expo-asset';
import { loadAsync } from 'expo-font';

import type * as Phones from './fontFiles';

export const loadFonts: typeof Phones.loadFonts = (first, later) => {
  // Adds the fonts to a style sheet, because `captureView` finds only fonts in style sheets.
  document.head.appendChild(document.createElement('style')).textContent = Object.entries(later)
    .map(([name, file]) => `@font-face { font-family: "${name}"; src: url("${Asset.fromModule(file).uri}") }`)
    .join('\n');
  return loadAsync(first);
};
