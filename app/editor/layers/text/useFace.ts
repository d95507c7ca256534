import { useEffect, useState } from 'react';

import { faceFiles } from '../../../assets/editorFonts/faceFiles';
import { logCatch } from '../../../core/errors/logError';
import { loadFonts } from '../../../platform/launch/fontFiles';

const installed = new Set<string>();

async function install(face: string): Promise<void> {
  if (!installed.has(face)) await loadFonts({}, { [face]: faceFiles[face]! });
  installed.add(face);
}

/**
 * Returns the `fontFamily` for a `Text` in one of the editor's fonts, and loads the font on first use.
 * Returns undefined until it has loaded, because a phone never redraws a text whose font came later.
 */
export function useFace(face: string): string | undefined {
  const [, setLastLoaded] = useState<string>();
  useEffect(() => {
    install(face).then(() => setLastLoaded(face), logCatch('Load font'));
  }, [face]);
  return installed.has(face) ? face : undefined;
}
