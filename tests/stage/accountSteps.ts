import type { Locator, Page } from 'playwright-core';

import { TEST_PASSWORD } from '../../server/testing/testServer.ts';

// `visible` matters because covered screens stay in the page, hidden.
export const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).filter({ visible: true });

export const field = (page: Page, placeholder: string) =>
  page.getByPlaceholder(placeholder, { exact: true }).filter({ visible: true });

/** Waits until the field has the focus. */
export const waitForFocus = (input: Locator) => input.and(input.page().locator(':focus')).waitFor();

export const sees = (page: Page, text: string | RegExp) =>
  page.getByText(text).filter({ visible: true }).first().waitFor();

/** Waits for the tabs, opens the profile and returns the name of the signed-in user. */
export async function openProfile(page: Page): Promise<string> {
  await page.getByRole('tab', { name: 'Profile' }).click();
  await button(page, 'Edit Profile').waitFor();
  return page.getByRole('heading').and(page.locator('[aria-level]')).innerText();
}

/** Opens the settings of the open profile and clicks an entry. */
export async function chooseSetting(page: Page, entry: string): Promise<void> {
  await button(page, 'Settings').click();
  await button(page, entry).click();
}

/** Opens the sign-in form as a guest, by a button that needs an account. */
export async function askForAccount(page: Page): Promise<void> {
  await button(page, 'Edit Profile').click();
  await sees(page, 'Log into Kovira');
  await button(page, 'Log in').click();
}

export async function signOut(page: Page): Promise<void> {
  await openProfile(page);
  await chooseSetting(page, 'Logout');
  // The app asks only guests, who can't sign in again.
  const question = page.getByText('Leave this guest account?');
  await question.or(page.getByText('Sign in to Kovira')).first().waitFor();
  if (await question.isVisible()) await button(page, 'Logout').click();
  await sees(page, 'Sign in to Kovira');
}

export async function signIn(page: Page, login: string, password = TEST_PASSWORD): Promise<void> {
  await field(page, 'Username or email address').fill(login);
  await field(page, 'Password').fill(password);
  await button(page, 'SIGN IN').click();
}

export async function fillSignUp(page: Page, email: string): Promise<void> {
  await field(page, 'Email').fill(email);
  await field(page, 'Password').fill(TEST_PASSWORD);
}

/** Puts the page into the background and back, as when the user visits another tab. */
export async function leaveAndReturn(page: Page): Promise<void> {
  await page.evaluate(() => {
    for (const value of ['hidden', 'visible']) {
      Object.defineProperty(document, 'visibilityState', { value, configurable: true });
      document.dispatchEvent(new Event('visibilitychange'));
    }
  });
}
