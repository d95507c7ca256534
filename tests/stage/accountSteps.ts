import type { Locator, Page } from 'playwright-core';

import { TEST_PASSWORD } from '../../server/testing/testServer.ts';

// Screens below the current one stay in the page, hidden.
export const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).filter({ visible: true });

export const field = (page: Page, placeholder: string) =>
  page.getByPlaceholder(placeholder, { exact: true }).filter({ visible: true });

/** Waits until what is typed goes into this field. */
export const waitForFocus = (input: Locator) => input.and(input.page().locator(':focus')).waitFor();

export const sees = (page: Page, text: string | RegExp) =>
  page.getByText(text).filter({ visible: true }).first().waitFor();

/** Waits for the tabs, opens the profile and answers the name of whoever is signed in. */
export async function openProfile(page: Page): Promise<string> {
  await page.getByRole('tab', { name: 'Profile' }).click();
  await button(page, 'Edit Profile').waitFor();
  return page.getByRole('heading').and(page.locator('[aria-level]')).innerText();
}

/** Chooses an entry of the open profile's settings. */
export async function chooseSetting(page: Page, entry: string): Promise<void> {
  await button(page, 'Settings').click();
  await button(page, entry).click();
}

/** A guest is led to the forms by whatever needs an account. */
export async function askForAccount(page: Page): Promise<void> {
  await button(page, 'Edit Profile').click();
  await sees(page, 'Log into Kovira');
  await button(page, 'Log in').click();
}

export async function signOut(page: Page): Promise<void> {
  await openProfile(page);
  await chooseSetting(page, 'Logout');
  // Only a guest is asked: he can't come back.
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

/** The user looks at another app or tab, and comes back. */
export async function leaveAndReturn(page: Page): Promise<void> {
  await page.evaluate(() => {
    for (const value of ['hidden', 'visible']) {
      Object.defineProperty(document, 'visibilityState', { value, configurable: true });
      document.dispatchEvent(new Event('visibilitychange'));
    }
  });
}
