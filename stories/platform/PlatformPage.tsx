/*
 * Lets the device services be tried by hand. Tables of actions map a button's label to a function,
 * and `Actions` runs it and shows what it reports, returns or throws. The photo actions are built
 * while rendering, because some need the path of the photo picked before; the other tables are
 * constants. Notifications make a round trip: a device action schedules one, and the page listens
 * for a press and shows what arrives.
 */
import { useEffect, useState } from 'react';

import { flashBar } from '../../app/core/errors/flashBar';
import { showError, showInfo, showSuccess } from '../../app/core/errors/flashMessages';
import { showSettingsPrompt } from '../../app/core/media/downloads';
import { convertImageToJPG } from '../../app/core/media/jpegCopies';
import { freeSizeImagePickerParams, imagePickerParams } from '../../app/core/media/pickerParams';
import {
  chooseAvatar,
  chooseCardImage,
  cropImage,
  getMedia,
  MediaSource,
} from '../../app/core/media/picking';
import { saveImageLocally, shareImage } from '../../app/core/media/sharing';
import { useStorage } from '../../app/core/storage';
import { tr } from '../../app/i18n/tr';
import { urls } from '../../app/platform/backend/urls';
import { appInfo } from '../../app/platform/device/appInfo';
import { appState } from '../../app/platform/device/appState';
import { colorScheme } from '../../app/platform/device/colorScheme';
import { haptics } from '../../app/platform/device/haptics';
import { preferredLanguages } from '../../app/platform/device/languages';
import { network } from '../../app/platform/device/network';
import { otherApps } from '../../app/platform/otherApps/otherApps';
import { dialogs } from '../../app/platform/dialogs/dialogs';
import type { PickedMedia } from '../../app/platform/media/PickedMedia';
import { share } from '../../app/platform/media/share';
import { badge } from '../../app/platform/notifications/badge';
import { localNotifications } from '../../app/platform/notifications/localNotifications';
import { Picture } from '../../app/platform/pictures/Picture';
import { Outcome, Story } from '../Story';
import { Actions, type Action } from './Actions';

/**
 * The alerts name the pressed button through `tell`, because that answer comes from a callback.
 */
const dialogActions: Record<string, Action> = {
  Alert: (tell) =>
    dialogs.alert('Save this squad?', 'Your changes are lost if you leave now.', [
      { text: 'Save', onPress: () => tell('saved') },
      { text: 'Cancel', style: 'cancel', onPress: () => tell('cancelled') },
    ]),
  'Destructive alert': (tell) =>
    dialogs.alert('Delete this post?', undefined, [
      { text: 'Delete', style: 'destructive', onPress: () => tell('deleted') },
      { text: 'Keep', style: 'cancel', onPress: () => tell('kept') },
    ]),
  'Two alerts'(tell) {
    // Both alerts are requested back to back, so showing them one at a time is up to `dialogs`.
    // Only the second one's button reports.
    dialogs.alert('First');
    dialogs.alert('Second', 'It waited for the first.', [{ text: 'OK', onPress: () => tell('both seen') }]);
  },
  'Action sheet': (tell) =>
    dialogs.actionSheet(
      { options: ['Report', 'Save image', 'Cancel'], destructiveButtonIndex: 0, cancelButtonIndex: 2 },
      tell,
    ),
  'Card image sheet': () => chooseCardImage(300, 400, false, false, dialogs.actionSheet),
  'Settings question': () => showSettingsPrompt(),
};

/**
 * `tr` is called at the press and not while the module loads.
 */
const flashActions: Record<string, Action> = {
  Success: () => showSuccess(tr('common.imageSaved')),
  Info: () => showInfo('New season', 'Cards of the new season are in packs now.', 60_000),
  Warning: () => flashBar.show({ message: 'Chemistry is low', type: 'warning', icon: 'warning' }),
  Error: () => showError(tr('errors.commonTitle'), tr('errors.tryAgain')),
  Neutral: () => flashBar.show({ message: tr('update.loading') }),
};

const goal = {
  title: 'Goal!',
  body: 'Your card has a new like.',
  channelId: 'general',
  data: { type: 'like' },
};

/**
 * `isAppInstalled` gets a package name on Android and a URL scheme elsewhere.
 */
const deviceActions: Record<string, Action> = {
  // Read anew at each press, so a second press shows what has changed since. The later keys win
  // over any of the same name in `appInfo`.
  Facts: async () => ({
    ...appInfo,
    state: appState.current(),
    languages: preferredLanguages(),
    scheme: colorScheme.current(),
    connected: await network.isConnected(),
  }),
  'Share link': () => share.link(urls.website),
  'Installed app': () =>
    otherApps.isAppInstalled(appInfo.system === 'android' ? 'com.instagram.android' : 'instagram://'),
  Haptics: () => haptics.play('impactMedium'),
  Badge: badge.increment,
  async 'Notify in 3 s'() {
    // The channel comes first, since Android 8 and later doesn't show a notification whose channel
    // doesn't exist.
    await localNotifications.createChannel({ id: goal.channelId, name: 'General Notifications' });
    const allowed = await localNotifications.requestPermission();
    // The time is taken after the permission request has settled, so the three seconds don't run
    // out while the question is open. Scheduling goes ahead whatever the answer, and `allowed`
    // tells which it was.
    await localNotifications.schedule(goal, Date.now() + 3000);
    return { allowed };
  },
};

function Photos() {
  // Stored, to show that the file's path is still valid after a reload.
  const [path, setPath] = useStorage('gallery.photo', '');
  // Splits the picked media: the path goes to storage and the other facts become the action's
  // result. If the picking fails, neither happens: the earlier photo stays and the error goes on
  // to `Actions`.
  const storePath = (picking: Promise<PickedMedia>) =>
    picking.then(({ path: picked, ...facts }) => {
      setPath(picked);
      return facts;
    });

  // Rebuilt on each render, so the actions on a chosen photo use the latest path. Without a path
  // the spread adds nothing, and those buttons aren't there. A crop replaces the stored path, so
  // cropping again starts from the cropped picture.
  const actions: Record<string, Action> = {
    Library: () => storePath(getMedia(imagePickerParams, MediaSource.Library)),
    'Library, free crop': () => storePath(getMedia(freeSizeImagePickerParams, MediaSource.Library)),
    Camera: () => storePath(getMedia(imagePickerParams, MediaSource.Camera)),
    Avatar: async () => setPath(await chooseAvatar(200, 200)),
    ...(path && {
      'Crop again': () => storePath(cropImage(path)),
      'Save picture': () => saveImageLocally(path),
      'Save as JPG': async () => saveImageLocally(await convertImageToJPG(path, { width: 100, height: 100 })),
      'Share picture': () => shareImage(path),
    }),
  };

  return (
    <>
      <Actions title="Photos" actions={actions} />
      {path ? (
        <Picture
          source={{ uri: path }}
          fit="contain"
          accessibilityLabel="Chosen photo"
          style={{ height: 160 }}
        />
      ) : null}
    </>
  );
}

export function PlatformPage() {
  const [pressed, setPressed] = useState<unknown>();
  // Subscribes once, when the page mounts. What `onPress` returns goes to React as the effect's
  // clean-up.
  useEffect(() => localNotifications.onPress(setPressed), []);
  return (
    <>
      <Actions title="Dialogs" actions={dialogActions} />
      <Actions title="Flash bar" actions={flashActions} />
      <Photos />
      <Actions title="Device" actions={deviceActions} />
      <Story title="Pressed notification">
        <Outcome value={pressed} />
      </Story>
    </>
  );
}
