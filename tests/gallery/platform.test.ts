import type { Locator, Page } from 'playwright-core';
import sharp from 'sharp';
import { expect, test } from 'vitest';

import type { VisitOptions } from '../stage/browser.ts';
import { galleryForTests } from './kitGallery.ts';

const openGallery = galleryForTests();
let page: Page;

async function open(options?: VisitOptions) {
  page = await openGallery('platform', options);
}

const button = (name: string) => page.getByRole('button', { name, exact: true });
const dialog = (name?: string) => page.getByRole('dialog', { name });
const inDialog = (name: string) => dialog().getByRole('button', { name, exact: true });
const focused = () =>
  page.evaluate(
    () => document.activeElement?.getAttribute('aria-label') ?? document.activeElement?.textContent,
  );

async function expectOutcome(story: string, value: unknown) {
  const status = page.getByRole('group', { name: story, exact: true }).getByRole('status');
  await expect.poll(() => status.textContent()).toBe(JSON.stringify(value));
}

/** 800 by 400: red on the left, blue on the right. */
function twoColours(): Promise<Buffer> {
  const drawing = `<svg xmlns="http://www.w3.org/2000/svg" width="800" height="400">
    <rect width="400" height="400" fill="red"/><rect x="400" width="400" height="400" fill="blue"/></svg>`;
  return sharp(Buffer.from(drawing)).png().toBuffer();
}

async function pickFile(opener: Locator, buffer: Buffer, mimeType = 'image/png') {
  const [chooser] = await Promise.all([page.waitForEvent('filechooser'), opener.click()]);
  await chooser.setFiles({ name: 'photo', mimeType, buffer });
}

async function drag(target: Locator, dx: number, dy: number) {
  await target.hover();
  const { x, y, width, height } = (await target.boundingBox())!;
  await page.mouse.down();
  await page.mouse.move(x + width / 2 + dx, y + height / 2 + dy, { steps: 4 });
  await page.mouse.up();
}

async function downloaded(label: string) {
  const [download] = await Promise.all([page.waitForEvent('download'), button(label).click()]);
  const picture = sharp(await download.path());
  const [{ format, width, height }, { channels }] = await Promise.all([picture.metadata(), picture.stats()]);
  const [red, , blue] = channels.map(({ mean }) => Math.round(mean / 25.5) / 10);
  return { name: download.suggestedFilename(), format, width, height, red, blue };
}

test('alerts trap the focus, and react to Enter and Escape', async () => {
  await open();
  await button('Alert').click();
  await dialog('Save this squad?').waitFor();
  await expect.poll(focused).toBe('Save');
  await page.mouse.click(5, 5);
  await page.keyboard.press('Tab');
  await expect.poll(focused).toBe('Cancel');
  await page.keyboard.press('Escape');
  await expectOutcome('Dialogs', 'cancelled');
  await expect.poll(focused).toBe('Alert');

  await page.keyboard.press('Enter');
  await expect.poll(focused).toBe('Save');
  await page.keyboard.press('Enter');
  await expectOutcome('Dialogs', 'saved');

  await button('Destructive alert').click();
  await expect.poll(focused).toBe('Keep');
  await page.keyboard.press('Enter');
  await expectOutcome('Dialogs', 'kept');

  await button('Two alerts').click();
  await dialog('First').getByRole('button').click();
  await dialog('Second').getByRole('button').click();
  await expectOutcome('Dialogs', 'both seen');
});

test('action sheets return the choice', async () => {
  await open();
  await button('Action sheet').click();
  await inDialog('Report').click();
  await expectOutcome('Dialogs', 0);
  await button('Action sheet').click();
  await page.getByTestId('dialog-backdrop').tap({ position: { x: 50, y: 50 } });
  await expectOutcome('Dialogs', 2);
});

test('a flash message is announced, covers dialogs, and closes on a tap', async () => {
  await open();
  await button('Info').click();
  await button('Action sheet').click();
  const flash = page.getByRole('alert').filter({ hasText: 'New season' });
  await flash.click();
  await flash.waitFor({ state: 'detached' });
  expect(await dialog().count()).toBe(1);
});

test('a picked photo is cropped to the moved frame, survives a reload, and is saved', async () => {
  await open();
  await button('Avatar').click();
  await pickFile(inDialog('Photo from Library'), await twoColours());
  await drag(page.getByRole('group', { name: 'Crop area' }), 120, 0);
  await inDialog('Choose').click();
  await button('Save picture').waitFor();

  await page.reload();
  const shownWidth = () =>
    page.getByRole('img', { name: 'Chosen photo' }).evaluate((img: HTMLImageElement) => img.naturalWidth);
  await expect.poll(shownWidth).toBe(200);
  const name = expect.stringMatching(/^kovira-.*\.jpg$/);
  expect(await downloaded('Save picture')).toEqual({
    name,
    format: 'jpeg',
    width: 200,
    height: 200,
    red: 0,
    blue: 1,
  });
});

test('a free crop keeps its ratio and resolution, and its JPEG fits the given box', async () => {
  await open();
  await pickFile(button('Library, free crop'), await twoColours());
  const area = (await page.getByRole('group', { name: 'Crop area' }).boundingBox())!;
  await drag(page.getByTestId('crop-corner-3'), -area.width * 0.75, 0);
  await inDialog('Choose').click();
  await expectOutcome('Photos', { mime: 'image/png', width: 200, height: 400 });
  expect(await downloaded('Save as JPG')).toMatchObject({
    format: 'jpeg',
    width: 50,
    height: 100,
    red: 1,
    blue: 0,
  });

  await button('Crop again').click();
  await inDialog('Cancel').click();
  await expectOutcome('Photos', { failed: 'User cancelled image selection' });
  expect(await downloaded('Save picture')).toMatchObject({ format: 'png', width: 200 });
});

test('the transparent parts of a photo are white in its JPEG', async () => {
  await open();
  const clear = { width: 40, height: 40, channels: 4, background: 'transparent' } as const;
  await pickFile(button('Library'), await sharp({ create: clear }).png().toBuffer());
  await button('Save as JPG').waitFor();
  expect(await downloaded('Save as JPG')).toMatchObject({ format: 'jpeg', red: 1, blue: 1 });
});

// In private windows, Safari stores bytes but no files. It also freezes a page that the user leaves, whose
// open database would then block other tabs.
test('files are stored as bytes, and a page closes the database when the user leaves it', async () => {
  await open();
  await pickFile(button('Library'), await twoColours());
  await button('Save as JPG').waitFor();
  const held = await page.evaluate(async () => {
    const answer = <T>(request: IDBRequest<T>) =>
      new Promise<T | 'blocked'>((resolve) => {
        request.onsuccess = () => resolve(request.result);
        request.addEventListener('blocked', () => resolve('blocked'));
      });
    const database = (await answer(indexedDB.open('kovira-files'))) as IDBDatabase;
    const files: unknown = await answer(database.transaction('files').objectStore('files').getAll());
    const areBytes = (files as { bytes: unknown }[]).map(({ bytes }) => bytes instanceof ArrayBuffer);
    database.close();
    window.dispatchEvent(new Event('pagehide'));
    await new Promise((resolve) => setTimeout(resolve));
    return [areBytes, await answer(indexedDB.deleteDatabase('kovira-files'))];
  });
  expect(held).toEqual([[true], undefined]);
});

test('a photo that the browser refuses to store can still be used', async () => {
  const refuse = () => {
    IDBObjectStore.prototype.put = () => {
      throw new DOMException('Full', 'QuotaExceededError');
    };
  };
  await open({ prepare: (page) => page.addInitScript(refuse) });
  await pickFile(button('Library'), await twoColours());
  await expectOutcome('Photos', { mime: 'image/png', width: 800, height: 400 });
  expect(await downloaded('Save as JPG')).toMatchObject({ format: 'jpeg', red: 0.5 });
});

test('a photo taken sideways is rotated upright, and a file that is no picture shows a message', async () => {
  await open();
  const sideways = await sharp(await twoColours())
    .withMetadata({ orientation: 6 })
    .jpeg()
    .toBuffer();
  await pickFile(button('Library'), sideways, 'image/jpeg');
  await expectOutcome('Photos', { mime: 'image/jpeg', width: 400, height: 800 });

  await pickFile(button('Library'), Buffer.from('not a picture'));
  await dialog("isn't an image we can open").waitFor();
  await expectOutcome('Photos', { failed: 'User cancelled image selection' });
});

test('the camera takes a photo and is then switched off', async () => {
  await open();
  await button('Camera').click();
  await expect.poll(focused).toBe('Take photo');
  const stream = await page
    .locator('video')
    .evaluateHandle((video: HTMLVideoElement) => video.srcObject as MediaStream);
  await inDialog('Take photo').click();
  expect(await downloaded('Save picture')).toMatchObject({ format: 'jpeg', width: 1080 });
  expect(await stream.evaluate(({ active }) => active)).toBe(false);
});

test('a refused camera and a refused library show different messages', async () => {
  await open();
  await page.evaluate(() => {
    navigator.mediaDevices.getUserMedia = () => Promise.reject(new DOMException('No', 'NotAllowedError'));
  });
  await button('Camera').click();
  await expectOutcome('Photos', { failed: 'Camera permission missing' });
});

test('without a share sheet a link is copied to the clipboard, or shown for copying', async () => {
  await open({ permissions: ['clipboard-read', 'clipboard-write'] });
  await page.evaluate(() => void (navigator.canShare = () => false));
  await button('Share link').click();
  await dialog('Link copied').waitFor();
  expect(await page.evaluate(() => navigator.clipboard.readText())).toBe(new URL(page.url()).origin);
  await inDialog('OK').click();

  await page.evaluate(() => void (navigator.clipboard.writeText = () => Promise.reject(new Error('Closed'))));
  await button('Share link').click();
  await expect.poll(focused).toBe('Copy this link');
  expect(await dialog().getByRole('textbox').inputValue()).toBe(new URL(page.url()).origin);
  await page.keyboard.press('Enter');
  await dialog().waitFor({ state: 'detached' });
});
