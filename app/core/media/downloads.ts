import { tr } from '../../i18n/tr';
import { systemSettings } from '../../platform/device/systemSettings';
import { dialogs } from '../../platform/dialogs/dialogs';
import { photoLibrary } from '../../platform/media/photoLibrary';
import { photoSources } from '../../platform/media/photoSources';
import { mediaFailures } from '../../platform/media/PickedMedia';
import { showError, showSuccess } from '../errors/flashMessages';
import { logCatch } from '../errors/logError';

const refusals: string[] = [mediaFailures.savingRefusedIos, mediaFailures.savingRefusedAndroid];

export const hasReadAndroidPermission = (): Promise<boolean> => photoLibrary.requestReadPermission();

const missingPermission = {
  saving: 'screens.feed.missingPermission',
  reading: 'screens.contentCreator.missingPermissionGallery',
  camera: 'screens.contentCreator.missingPermissionCamera',
} as const;

/** Asks the user whether to open the settings, where he can allow what he once refused. */
export function showSettingsPrompt(refused: keyof typeof missingPermission = 'saving'): void {
  const openSettings = () => void systemSettings.open().catch(logCatch('Unable to open settings'));
  const buttons = [
    { text: tr('screens.feed.confirm'), onPress: openSettings },
    { text: tr('common.cancel'), style: 'cancel' as const },
  ];
  dialogs.alert('', tr(missingPermission[refused]), buttons, { cancelable: false });
}

/** Saves a picture, remote or local, into the photo library. */
export async function downloadImage(url: string): Promise<void> {
  // The answer isn't needed: where saving takes the permission, its lack is the failure of the save.
  await hasReadAndroidPermission();
  await photoLibrary.save(url);
}

function tellOutcome(saving: Promise<unknown>): void {
  saving.then(
    () => showSuccess(tr('common.imageSaved')),
    (failure: unknown) => {
      if (failure instanceof Error && refusals.includes(failure.message)) showSettingsPrompt();
      else showError(tr('error'), tr('screens.feed.saveImageError'), failure);
    },
  );
}

/** Nobody waits any more for a photo that the app was ended over: the user finds it as the newest of his library. */
export async function saveLostPhoto(): Promise<void> {
  const photo = await photoSources.lost();
  if (photo) tellOutcome(photoLibrary.save(photo.path));
}

interface PostWithContent {
  content?: { contentType?: string | null; url?: string | null } | null;
}

export function downloadPost({ content }: PostWithContent): void {
  if (!content?.url || content.contentType === 'video') return;
  tellOutcome(downloadImage(content.url));
}
