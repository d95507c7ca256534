import { setTimeout as sleep } from 'node:timers/promises';
import type { Locator } from 'playwright-core';

import { centreOf } from '../../tests/stage/dragSteps.ts';
import type { Reading } from './fling.ts';

const path = { radius: 90, msPerTurn: 1500, ms: 4000, msBetweenTouches: 8 };

/** Drags a card in circles with a finger, and counts the frames that show it in a new place. */
export async function circleCard(card: Locator): Promise<Reading> {
  const start = await centreOf(card);
  const devtools = await card.page().context().newCDPSession(card.page());
  const touch = (type: 'touchStart' | 'touchMove', angle: number) => {
    const x = start.x + path.radius * Math.sin(angle);
    const y = start.y + path.radius * (1 - Math.cos(angle));
    return devtools.send('Input.dispatchTouchEvent', { type, touchPoints: [{ x, y }] });
  };
  await touch('touchStart', 0);

  let counting = true;
  const counted = card
    .evaluate(async (element, ms) => {
      const nextFrame = () => new Promise(requestAnimationFrame);
      const begin = await nextFrame();
      let [positions, elapsed, last] = [0, 0, ''];
      while (elapsed < ms) {
        elapsed = (await nextFrame()) - begin;
        const { x, y } = element.getBoundingClientRect();
        if (`${x} ${y}` !== last) positions++;
        last = `${x} ${y}`;
      }
      return positions / (elapsed / 1000);
    }, path.ms)
    .finally(() => (counting = false));

  // Like a real finger, this doesn't wait until the page has handled the previous event.
  const moves = [];
  for (const begin = performance.now(); counting; await sleep(path.msBetweenTouches)) {
    moves.push(touch('touchMove', (2 * Math.PI * (performance.now() - begin)) / path.msPerTurn));
  }
  await Promise.all(moves);
  return { perSecond: await counted };
}
