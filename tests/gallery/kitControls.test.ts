import type { Locator, Page } from 'playwright-core';
import { describe, expect, it } from 'vitest';

import { button, galleryForTests, outcome } from './kitGallery.ts';

const open = galleryForTests();

const expectOutcome = (page: Page, value: unknown) => expect.poll(() => outcome(page)).toEqual(value);
const story = (page: Page, name: string) => page.getByRole('group', { name, exact: true });

it('shows a focus ring around controls, but not around text fields', async () => {
  const page = await open('fields');
  const ringOf = async (control: Locator) => {
    await control.press('Shift');
    return control.evaluate((element) => getComputedStyle(element).outlineWidth);
  };
  expect(await ringOf(button(page, 'Show password'))).toBe('2px');
  expect(await ringOf(page.getByPlaceholder('Username'))).toBe('0px');
});

describe('pickers', () => {
  const chosen = (page: Page) => page.getByRole('radio', { checked: true }).innerText();
  const offCentre = async (page: Page) => {
    const [wheel, row] = await Promise.all(
      [page.getByRole('radiogroup'), page.getByRole('radio', { checked: true })].map((part) =>
        part.boundingBox(),
      ),
    );
    return Math.round(Math.abs(wheel!.y + wheel!.height / 2 - row!.y - row!.height / 2));
  };

  it('opens at the current row, scrolls by wheel and returns the row at which it stops', async () => {
    const page = await open('dialogs');
    await button(page, 'Chemistry').click();
    await expect.poll(() => offCentre(page)).toBe(0);
    expect(await chosen(page)).toBe('Hunter');
    await page.getByRole('radiogroup').hover();
    await page.mouse.wheel(0, 2000);
    await expect.poll(() => chosen(page)).toBe('None');
    await button(page, 'Confirm').click();
    await expectOutcome(page, '');
  });

  it('selects a tapped row at once, distinguishes rows with the same name and shortens long ones', async () => {
    const page = await open('dialogs');
    await button(page, 'Event').click();
    await page.getByRole('radio', { name: 'The great winter derby of the ...' }).waitFor();
    await page.getByRole('radio').nth(1).tap();
    await button(page, 'Confirm').click();
    await expectOutcome(page, { id: 'cup-25', text: 'Summer Cup' });
  });

  it('can be used with only the keyboard', async () => {
    const page = await open('dialogs');
    await button(page, 'Chemistry').press('Enter');
    await page.getByRole('radiogroup').and(page.locator(':focus')).waitFor();
    for (const key of ['End', 'ArrowDown', 'ArrowUp']) await page.keyboard.press(key);
    await expect.poll(() => offCentre(page)).toBe(0);
    await page.keyboard.press('Enter');
    await expectOutcome(page, 'shadow');
    await page.getByRole('radiogroup').waitFor({ state: 'detached' });
  });

  it('calls nothing when it is cancelled', async () => {
    const page = await open('dialogs');
    for (const cancel of [
      () => button(page, 'Cancel').click(),
      () => page.getByTestId('dialog-backdrop').click({ position: { x: 9, y: 9 } }),
    ]) {
      await button(page, 'Sort order').click();
      await page.getByRole('radio', { name: 'Popular first' }).click();
      await cancel();
      await page.getByRole('radiogroup').waitFor({ state: 'detached' });
    }
    expect(await outcome(page)).toBeUndefined();
  });
});

it('keeps the text of the input dialog after Cancel, clears it after OK, and treats blanks as no text', async () => {
  const page = await open('dialogs');
  const field = page.getByRole('textbox', { name: 'Squad name' });
  await button(page, 'Name').click();
  await field.and(page.locator(':focus')).waitFor();
  await page.keyboard.insertText('x'.repeat(35));
  await button(page, 'Cancel').click();
  await expectOutcome(page, null);

  for (const text of ['x'.repeat(30), '   ']) {
    await button(page, 'Name').click();
    expect(await field.inputValue()).toBe(text.trim());
    await button(page, 'OK').click();
    await expect.poll(() => page.getByRole('status').textContent()).toBe(JSON.stringify(text));
  }
});

it('keeps the toast, without blocking the page, until one of its buttons is pressed', async () => {
  const page = await open('dialogs', { prepare: (page) => page.clock.install() });
  await button(page, 'Toast').click();
  await page.getByRole('alert').waitFor();
  await page.clock.fastForward('10:00');
  await button(page, 'Question').click();
  await button(page, 'Delete').click();
  await expectOutcome(page, 'deleted');
  await button(page, 'Share Now').click();
  await expectOutcome(page, 'now');
  expect(await page.getByRole('alert').count()).toBe(0);
});

describe('ValidationInput', () => {
  it('reports each valid text, and no text once when it turns invalid', async () => {
    const page = await open('fields');
    const field = page.getByRole('textbox', { name: 'Username' });
    const hint = page.getByText('At least three letters');
    await field.pressSequentially('ruiz');
    await expectOutcome(page, ['rui', 'ruiz']);
    expect([await hint.count(), await field.getAttribute('aria-invalid')]).toEqual([0, 'false']);
    for (const text of ['ru', 'r']) await field.fill(text);
    await hint.waitFor();
    expect(await outcome(page)).toEqual(['rui', 'ruiz', null]);
    expect(await field.getAttribute('aria-invalid')).toBe('true');
  });

  it('refuses a swear word, except in a password or an email address', async () => {
    const page = await open('fields');
    for (const placeholder of ['Password', 'Email']) {
      await page.getByPlaceholder(placeholder).fill('shit');
      expect(await page.getByPlaceholder(placeholder).inputValue()).toBe('shit');
    }
    const name = page.getByPlaceholder('Username');
    await name.fill('shi');
    await name.pressSequentially('t ');
    await page.getByText('Inappropriate Language Detected').waitFor();
    await button(page, 'OK').click();
    expect([await name.inputValue(), await outcome(page)]).toEqual(['shit', ['shi', null]]);
  });

  it('shows and hides a password', async () => {
    const page = await open('fields');
    const isHidden = async () =>
      (await page.getByPlaceholder('Password').getAttribute('type')) === 'password';
    expect(await isHidden()).toBe(true);
    await button(page, 'Show password').click();
    await expect.poll(isHidden).toBe(false);
    await button(page, 'Hide password').click();
    await expect.poll(isHidden).toBe(true);
  });
});

it('tells screen readers the state of buttons, toggles and tabs', async () => {
  const page = await open('buttons');
  const signIn = button(page, 'SIGN IN');
  await signIn.click();
  await expect.poll(() => signIn.getAttribute('aria-busy')).toBe('true');
  expect(await signIn.innerText()).toBe('');
  await signIn.click();
  await expect.poll(() => signIn.innerText()).toBe('SIGN IN');
  expect(await button(page, 'SIGN UP').isDisabled()).toBe(true);

  await page.getByRole('switch', { name: 'Sounds', checked: true }).click();
  await page.getByRole('switch', { name: 'Sounds', checked: false }).waitFor();

  await page.keyboard.press('Space');
  await page.getByRole('switch', { name: 'Sounds', checked: true }).waitFor();
  await page.getByRole('checkbox', { name: 'Like, 0' }).first().press('Space');
  await page.getByRole('checkbox', { name: 'Like, 1', checked: true }).first().waitFor();

  const bars = await open('bars');
  await bars.getByRole('tab', { name: 'N/A' }).click();
  await bars.getByRole('tab', { name: 'N/A', selected: true }).waitFor();
});

it('renders the post buttons of each variant, and accepts taps beside a small one', async () => {
  const page = await open('buttons');
  const heart = (variant: string, count: number) =>
    story(page, variant).getByRole('checkbox', { name: `Like, ${count}` });
  const colorOf = (like: Locator) => like.locator('svg').getAttribute('fill');
  const [red, tint, quiet] = ['#FD354F', await colorOf(heart('Tinted', 0)), await colorOf(heart('Tiny', 0))];
  expect(tint).not.toBe(quiet);
  const liked = ['Post actions', 'Tinted', 'Tiny', 'Player tiny'].map((variant) =>
    colorOf(heart(variant, 248)),
  );
  expect(await Promise.all(liked)).toEqual([red, red, red, quiet]);

  const replyIcons = (variant: string) =>
    story(page, variant).getByRole('button', { name: 'Reply' }).locator('svg').count();
  expect([await replyIcons('Tiny'), await replyIcons('Tiny and player tiny')]).toEqual([0, 1]);

  await heart('Player tiny', 0).evaluate((like) => like.scrollIntoView({ block: 'center' }));
  const { x, y, width, height } = (await heart('Player tiny', 0).boundingBox())!;
  await page.mouse.click(x + width / 2, y + height / 2 - 20);
  await story(page, 'Player tiny').getByRole('checkbox', { name: 'Like, 1', checked: true }).waitFor();
});

it('shows a fallback for a missing picture', async () => {
  const avatar = (await open('pictures')).getByAltText('Avatar', { exact: true });
  await expect
    .poll(() => avatar.evaluate((image: HTMLImageElement) => image.naturalWidth))
    .toBeGreaterThan(0);
});
