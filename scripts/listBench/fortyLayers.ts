import type { Page } from 'playwright-core';

import { sticker, stickerKeys } from '../../server/pictures/pictureUrls.ts';
import {
  editorDocument,
  imageSource,
  type Layer,
  savedFont,
  solid,
} from '../../server/seed/library/layerRecords.ts';
import { button } from '../../tests/stage/accountSteps.ts';
import { enter, tab } from '../../tests/stage/appSteps.ts';
import { largePhone, type Stage } from '../../tests/stage/browser.ts';

const shadow = { color: 'black', offsetX: 3, offsetY: 3, opacity: 100, blur: 3 };
const border = { color: 'white', width: 4 };

/** Returns a text, a shape or a sticker. Every second one has a border and a shadow. */
function layerAt(index: number, server: string): Layer {
  const [x, y] = [10 + (index % 5) * 80, 10 + Math.floor(index / 5) * 60];
  const effects = index % 2 === 1 && { shadow, border };
  const kinds: Layer[] = [
    {
      section: 'text',
      frame: [x, y, 110, 42],
      fields: { text: `Goal ${index}`, font: savedFont(28), fill: solid('#FFD60A'), ...effects },
    },
    { section: 'shape', frame: [x, y, 80, 80], fields: { type: 'star', fill: solid('#3596F0'), ...effects } },
    {
      section: 'image',
      frame: [x, y, 80, 80],
      fields: {
        source: imageSource(new URL(sticker(stickerKeys[index % 12]!).url, server).href),
        ...effects,
      },
    },
  ];
  return kinds[index % 3]!;
}

/** A layer with others below and above it. */
export const middleLayer = (page: Page) => page.getByTestId('layer-22');

/** Opens the editor with a draft of forty layers, none of them selected. */
export async function fortyLayers(stage: Stage): Promise<Page> {
  const layers = Array.from({ length: 40 }, (_, index) => layerAt(index, stage.server.url));
  const drafts = {
    '': [JSON.stringify(editorDocument({ width: 430, height: 537.5 }, solid('#102040'), layers))],
  };
  const { page, errors } = await enter(stage, {
    viewport: largePhone,
    prepare: (page) =>
      page.addInitScript((text) => localStorage.setItem('sync:editorState', text), JSON.stringify(drafts)),
  });
  await tab(page, 'Create').click();
  await button(page, /^ok$/i).click();
  await middleLayer(page).hover();
  // Waits until the layers are drawn: an empty canvas would be fast too.
  await page.getByRole('progressbar').first().waitFor({ state: 'detached' });
  // Waits until the page is idle.
  await page.evaluate(async () => {
    for (let calm = 0; calm < 10;) {
      const idle = await new Promise<IdleDeadline>((resolve) => requestIdleCallback(resolve));
      calm = idle.timeRemaining() > 5 ? calm + 1 : 0;
    }
  });
  if (errors.length > 0) throw new Error(errors.join());
  return page;
}
