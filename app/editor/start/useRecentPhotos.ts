import { useEffect, useState } from 'react';

import { logCatch } from '../../core/errors/logError';
import { hasReadAndroidPermission } from '../../core/media/downloads';
import { type LibraryPhoto, photoLibrary } from '../../platform/media/photoLibrary';

const SHOWN = 10;

/** None until they are read, and none when that is refused. */
export function useRecentPhotos(): LibraryPhoto[] {
  const [photos, setPhotos] = useState<LibraryPhoto[]>([]);
  useEffect(() => {
    hasReadAndroidPermission()
      .then(() => photoLibrary.recentPhotos(SHOWN))
      .then(setPhotos, logCatch('Unable to get photos'));
  }, []);
  return photos;
}
