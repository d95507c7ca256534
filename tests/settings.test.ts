import type { Page } from 'playwright-core';
import sharp from 'sharp';
import { expect, test } from 'vitest';

import { BLOCK_USER, BLOCKED_USERS } from '../app/api/documents/relations.ts';
import { CURRENT_USER_QUERY } from '../app/api/documents/users.ts';
import { plainPicture } from '../server/testing/plainPicture.ts';
import { button, openProfile, sees } from './stage/accountSteps.ts';
import { appForTests } from './stage/appForTests.ts';
import { enter, goBack, screen } from './stage/appSteps.ts';

const stage = await appForTests();

async function choosePhoto(page: Page) {
  const chooser = page.waitForEvent('filechooser');
  await button(page, 'Photo from Library').click();
  await (
    await chooser
  ).setFiles({ name: 'a.png', mimeType: 'image/png', buffer: await plainPicture(800, 600) });
  await button(page, 'Choose').click();
  await page.getByLabel('Crop area').waitFor({ state: 'detached' });
}

async function pictureAt(address: string) {
  const { format, width, height } = await sharp(await (await fetch(address)).arrayBuffer()).metadata();
  return [format, width, height];
}

test('a profile gets photos, texts and a platform, keeps them through a failure and saves them once', async () => {
  const me = await stage.server.addUser();
  const stored = async () => (await me.ask(CURRENT_USER_QUERY)).user!;
  const before = await stored();
  const { page, open } = await enter(stage, { as: me.id, deviceScaleFactor: 2 });
  const uploads: string[] = [];
  page.on('request', (request) => request.method() === 'PUT' && uploads.push(request.url()));

  await openProfile(page);
  await open('editProfile', { profile: before, editAvatar: true });
  await page.evaluate(() => {
    navigator.mediaDevices.getUserMedia = () => Promise.reject(new DOMException('', 'NotAllowedError'));
  });
  await button(page, 'Take a Photo').click();
  await sees(page, 'Kovira does not have access to camera');
  await button(page, 'Cancel').click();
  await button(page, 'Select profile photo').click();
  await choosePhoto(page);
  await button(page, 'Edit background').click();
  await button(page, 'Change').click();
  await choosePhoto(page);
  await button(page, 'Platform').click();
  await page.getByRole('radio', { name: 'STADIA' }).click();
  await button(page, 'Confirm').click();

  const name = page.getByRole('textbox', { name: 'NAME', exact: true });
  await name.fill('n'.repeat(31));
  expect(await button(page, 'SAVE').isDisabled()).toBe(true);
  await name.fill('Anna Keeper');
  await page.getByRole('textbox', { name: 'BIO' }).fill('Safe hands');

  await button(page, `Username ${me.username}`).click();
  await screen(page, 'editUsername').waitFor();
  await goBack(page);

  const held = stage.server.faults.hold({ path: '/graphql', body: 'UPDATE_USER_DETAILS', status: 500 });
  await button(page, 'SAVE').click();
  await held.arrived;
  expect(await name.isEditable()).toBe(false);
  held.release();
  await sees(page, 'Please try again later');
  expect(await stored()).toEqual(before);

  await button(page, 'SAVE').dblclick();
  await screen(page, 'editProfile').waitFor({ state: 'detached' });
  const saved = await stored();
  expect(saved).toMatchObject({ name: 'Anna Keeper', bio: 'Safe hands', platform: 'st' });
  expect(await pictureAt(saved.avatarPath)).toEqual(['jpeg', 360, 360]);
  expect(await pictureAt(saved.backgroundPath)).toEqual(['jpeg', 720, 480]);
  await screen(page, 'currentUserProfile').getByText('Safe hands').waitFor();
  await screen(page, 'currentUserProfile').locator(`img[src="${saved.avatarPath}"]`).last().waitFor();

  await button(page, 'Edit Profile').click();
  await button(page, 'Edit background').click();
  await button(page, 'Remove').click();
  await button(page, 'SAVE').click();
  await expect.poll(stored).toEqual({ ...saved, backgroundPath: '' });
  expect(uploads).toHaveLength(2);
});

test('a double tap unblocks one user, and a failure brings the row back', async () => {
  const me = await stage.server.addUser();
  for (const { id } of [await stage.server.addUser(), await stage.server.addUser()]) {
    await me.ask(BLOCK_USER, { userId: id });
  }
  const blocked = async () => (await me.ask(BLOCKED_USERS, { first: 20 })).user!.blockedUsers;
  const [, second] = await blocked();
  const { page, open } = await enter(stage, { as: me.id });
  await open('blockedUsers');

  await button(page, 'Unblock').first().dblclick({ delay: 40 });
  await sees(page, 'Completed!');
  expect(await blocked()).toEqual([second]);

  const later = await enter(stage, { as: me.id });
  await later.open('blockedUsers');
  const held = stage.server.faults.hold({ path: '/graphql', body: 'UNBLOCK_USER', status: 500 });
  await button(later.page, 'Unblock').click();
  await later.page.getByText(second!.username).waitFor({ state: 'detached' });
  held.release();
  await sees(later.page, 'Please try again later');
  await sees(later.page, second!.username);
});

test('the theme follows the device until a switch fixes it, also after a restart', async () => {
  const { page, open } = await enter(stage, { colorScheme: 'dark' });
  const toggle = (name: string) => page.getByRole('switch', { name });
  const [dark, device] = [toggle('Dark mode'), toggle('Use device settings')];
  const switches = async () => [await dark.isChecked(), await device.isChecked()];
  const ground = () =>
    page
      .getByRole('tablist')
      .first()
      .evaluate((tabs) => getComputedStyle(tabs.parentElement!).backgroundColor);

  await open('darkMode');
  expect(await switches()).toEqual([true, true]);
  await device.click();
  await expect.poll(switches).toEqual([true, false]);
  await dark.click();
  await expect.poll(switches).toEqual([false, false]);
  await device.click();
  await expect.poll(switches).toEqual([true, true]);
  await dark.click();
  await expect.poll(switches).toEqual([false, false]);

  await page.reload();
  await expect.poll(ground).toBe('rgb(255, 255, 255)');
});
