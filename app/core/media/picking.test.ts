import { beforeEach, expect, test, vi } from 'vitest';

import { tr } from '../../i18n/tr';
import { dialogRequests } from '../../platform/dialogs/dialogRequests';
import { dialogs } from '../../platform/dialogs/dialogs';
import { mediaPicker } from '../../platform/media/mediaPicker';
import { photoPickerParams } from './pickerParams';
import { chooseAvatar, chooseCardImage, choosePlayerImageInLightMode, chooseUserCardImage } from './picking';

const photo = (path: string) => ({ path, mime: 'image/jpeg', width: 30, height: 40 });
const camera = vi.spyOn(mediaPicker, 'openCamera').mockResolvedValue(photo('camera'));
const library = vi.spyOn(mediaPicker, 'openLibrary').mockResolvedValue(photo('library'));

beforeEach(() => void vi.clearAllMocks());

/** Chooses an option of the open alert or sheet, and returns all option texts. */
function choose(index?: number): (string | undefined)[] {
  const request = dialogRequests.current()?.request;
  if (request?.kind !== 'alert' && request?.kind !== 'actionSheet') throw new Error('Nothing to choose from');
  request.answer(index);
  return request.kind === 'alert' ? request.buttons.map(({ text }) => text) : request.options.options;
}

const cardImage = (state = false) => chooseCardImage(30, 40, state, state, dialogs.actionSheet);
const userCardImage = () => chooseUserCardImage(30, 40, dialogs.actionSheet);
const lightModeImage = () => choosePlayerImageInLightMode(photoPickerParams(30, 40));
const avatar = () => chooseAvatar(30, 40);

test.each([
  ['card image', cardImage, [photo('camera'), photo('library'), 'existing', 'player', 'blur', 'empty']],
  ["user's card image", userCardImage, [photo('camera'), photo('library'), 'player']],
  ['light-mode image', lightModeImage, [photo('library'), 'player']],
  ['avatar', avatar, ['camera', 'library']],
])('the choices for a %s, with Cancel last', async (_, pick, results) => {
  for (const [index, result] of results.entries()) {
    const picked = pick();
    choose(index);
    expect(await picked).toEqual(result);
  }
  const cancelled = pick();
  expect(choose(results.length).at(-1)).toBe('Cancel');
  await expect(cancelled).rejects.toBe('User canceled operation');
  expect(library.mock.calls).toMatchObject([[{ width: 30, height: 40, cropping: true }]]);
});

test.each([
  [false, [tr('common.blurFace'), tr('common.hideFace')]],
  [true, [tr('common.removeBlur'), tr('common.showFace')]],
])('the sheet offers the opposite of the state %s, and dismissing it cancels', async (state, texts) => {
  const picked = cardImage(state);
  expect(choose().slice(4, 6)).toEqual(texts);
  await expect(picked).rejects.toBe('User canceled operation');
});

test("an avatar is a JPEG, and the picker's failure reaches the caller", async () => {
  camera.mockRejectedValueOnce(new Error('Required permission missing'));
  const picked = avatar();
  choose(0);
  await expect(picked).rejects.toThrow('Required permission missing');
  expect(camera.mock.calls).toMatchObject([[{ forceJpg: true, compressImageQuality: 0.8 }]]);
});
