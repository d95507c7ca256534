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
 * The `fontFamily` for a view that is written in a face of the font table. The face is loaded when it is
 * first shown; until then there is none, because a phone never redraws a text whose font came late.
 */
export function useFace(face: string): string | undefined {
  const [, setLastLoaded] = useState<string>();
  useEffect(() => {
    install(face).then(() => setLastLoaded(face), logCatch('Load font'));
  }, [face]);
  return installed.has(face) ? face : undefined;
}
