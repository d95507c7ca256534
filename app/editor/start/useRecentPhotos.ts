import { useEffect, useState } from 'react';

import { logCatch } from '../../core/errors/logError';
import { hasReadAndroidPermission } from '../../core/media/downloads';
import { type LibraryPhoto, photoLibrary } from '../../platform/media/photoLibrary';

const SHOWN = 10;

/** Returns no photos until they are loaded, nor if the user has refused access. */
export function useRecentPhotos(): LibraryPhoto[] {
  const [photos, setPhotos] = useState<LibraryPhoto[]>([]);
  useEffect(() => {
    hasReadAndroidPermission()
      .then(() => photoLibrary.recentPhotos(SHOWN))
      .then(setPhotos, logCatch('Unable to get photos'));
  }, []);
  return photos;
}
