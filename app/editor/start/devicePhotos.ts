import { useEffect, useState } from 'react';

import { showError } from '../../core/errors/flashMessages';
import { logCatch } from '../../core/errors/logError';
import { hasReadAndroidPermission, showSettingsPrompt } from '../../core/media/downloads';
import { backgroundImagePickerParams } from '../../core/media/pickerParams';
import { getMedia, MediaSource } from '../../core/media/picking';
import { tr } from '../../i18n/tr';
import { type LibraryPhoto, photoLibrary } from '../../platform/media/photoLibrary';
import { mediaFailures, type PickedMedia } from '../../platform/media/PickedMedia';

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

/** Answers nothing when the user gave up, or has been told why it failed. */
export async function pickBackgroundPhoto(): Promise<PickedMedia | undefined> {
  try {
    return await getMedia(backgroundImagePickerParams, MediaSource.Library);
  } catch (failure) {
    const message = failure instanceof Error ? failure.message : String(failure);
    if (message === mediaFailures.pickerRefused) showSettingsPrompt('reading');
    else if (message !== mediaFailures.cancelled) showError(tr('error'), message);
    return undefined;
  }
}
