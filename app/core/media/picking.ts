import { tr } from '../../i18n/tr';
import { dialogs, type ShowActionSheet } from '../../platform/dialogs/dialogs';
import { mediaPicker } from '../../platform/media/mediaPicker';
import {
  CANCELED,
  isCancel,
  mediaFailures,
  type PickedMedia,
  type PickerSettings,
} from '../../platform/media/PickedMedia';
import { showError } from '../errors/flashMessages';
import { showSettingsPrompt } from './downloads';
import { avatarPickerParams, cropParams, photoPickerParams } from './pickerParams';

export const MediaSource = { Camera: 0, Library: 1 } as const;
export type MediaSource = (typeof MediaSource)[keyof typeof MediaSource];

/** Shows why a photo couldn't be picked, unless the user cancelled. */
export function showPickerFailure(failure: unknown): void {
  const message = failure instanceof Error ? failure.message : String(failure);
  if (message === mediaFailures.pickerRefused) showSettingsPrompt('reading');
  else if (message === mediaFailures.cameraRefused) showSettingsPrompt('camera');
  else if (!isCancel(failure)) showError(tr('error'), message, failure);
}

export function getMedia(settings: PickerSettings, source: MediaSource): Promise<PickedMedia> {
  return source === MediaSource.Camera ? mediaPicker.openCamera(settings) : mediaPicker.openLibrary(settings);
}

export function cropImage(path: string): Promise<PickedMedia> {
  return mediaPicker.openCropper(path, cropParams);
}

type Choice<T> = [text: string, result: () => T | Promise<T>];

const fromCamera = (settings: PickerSettings): Choice<PickedMedia> => [
  tr('common.takePhoto'),
  () => getMedia(settings, MediaSource.Camera),
];
const fromLibrary = (settings: PickerSettings): Choice<PickedMedia> => [
  tr('common.library'),
  () => getMedia(settings, MediaSource.Library),
];
const fromPlayer = (): Choice<'player'> => [tr('screens.editor.fromExistingPlayer'), () => 'player'];

function askInAlert<T>(title: string, choices: Choice<T>[]): Promise<T> {
  return new Promise((resolve, reject) => {
    const buttons = choices.map(([text, result]) => ({ text, onPress: () => resolve(result()) }));
    const cancel = { text: tr('common.cancel'), style: 'cancel', onPress: () => reject(CANCELED) } as const;
    dialogs.alert(title, '', [...buttons, cancel], { cancelable: false });
  });
}

function askInSheet<T>(showActionSheet: ShowActionSheet, choices: Choice<T>[]): Promise<T> {
  const options = [...choices.map(([text]) => text), tr('common.cancel')];
  return new Promise((resolve, reject) =>
    showActionSheet(
      { title: tr('screens.editor.image'), options, cancelButtonIndex: choices.length },
      (index) => {
        const result = index === undefined ? undefined : choices[index]?.[1];
        if (result) resolve(result());
        else reject(CANCELED);
      },
    ),
  );
}

/** Resolves with the path of the cropped photo. */
export async function chooseAvatar(width: number, height: number): Promise<string> {
  const settings = avatarPickerParams(width, height);
  const photo = await askInAlert(tr('screens.editProfile.selectAvatar'), [
    fromCamera(settings),
    fromLibrary(settings),
  ]);
  return photo.path;
}

export type CardImageChoice = PickedMedia | 'existing' | 'player' | 'blur' | 'empty';

export function chooseCardImage(
  width: number,
  height: number,
  blurred: boolean,
  faceHidden: boolean,
  showActionSheet: ShowActionSheet,
): Promise<CardImageChoice> {
  const settings = photoPickerParams(width, height);
  return askInSheet<CardImageChoice>(showActionSheet, [
    fromCamera(settings),
    fromLibrary(settings),
    [tr('screens.editor.adjustCurrentImage'), () => 'existing'],
    fromPlayer(),
    [tr(blurred ? 'common.removeBlur' : 'common.blurFace'), () => 'blur'],
    [tr(faceHidden ? 'common.showFace' : 'common.hideFace'), () => 'empty'],
  ]);
}

export function chooseUserCardImage(width: number, height: number, showActionSheet: ShowActionSheet) {
  const settings = photoPickerParams(width, height);
  return askInSheet<PickedMedia | 'player'>(showActionSheet, [
    fromCamera(settings),
    fromLibrary(settings),
    fromPlayer(),
  ]);
}

export function choosePlayerImageInLightMode(settings: PickerSettings) {
  return askInAlert<PickedMedia | 'player'>(tr('screens.editor.image'), [
    fromLibrary(settings),
    fromPlayer(),
  ]);
}
