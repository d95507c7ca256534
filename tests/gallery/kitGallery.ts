import type { Locator, Page } from 'playwright-core';
import { afterAll, afterEach, beforeAll, expect } from 'vitest';

import { openGallery, type Stage, type VisitOptions } from '../stage/browser.ts';
import { saveFailureScreenshots } from '../stage/failureScreenshots.ts';

/** Opens the gallery for a test file. A test fails if its page threw an error. */
export function galleryForTests() {
  let stage: Stage;
  let thrown: string[][] = [];
  beforeAll(async () => void (stage = await openGallery()));
  afterAll(() => stage.close());
  afterEach(async (context) => {
    await saveFailureScreenshots(context, stage.pages());
    await stage.endVisits();
    const errors = thrown.flat();
    thrown = [];
    expect(errors).toEqual([]);
  });

  return async function open(name: string, options?: VisitOptions): Promise<Page> {
    const { page, errors } = await stage.visit({ path: `/?page=${name}`, ...options });
    thrown.push(errors);
    return page;
  };
}

export const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

/** Returns the latest value that the story received from its component. */
export async function outcome(page: Page): Promise<unknown> {
  const text = await page.getByRole('status').innerText();
  return text === 'Nothing yet' ? undefined : JSON.parse(text);
}

/** Returns the bytes of a picture on the page. */
export async function fileOf(picture: Locator): Promise<Buffer> {
  const bytes = await picture.evaluate(async ({ src }: HTMLImageElement) => [
    ...(await (await fetch(src)).bytes()),
  ]);
  return Buffer.from(bytes);
}
