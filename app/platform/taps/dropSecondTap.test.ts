// @vitest-environment happy-dom
import { expect, test } from 'vitest';

import { dropSecondTap, isTapDropped } from './dropSecondTap';

const answeredTo = ['touchstart', 'touchend', 'mousedown', 'click'];

/** Answers what the link at this place heard of the tap, and whether the browser would focus or follow it. */
function tap(pointerType: string, clientX: number, detail: number) {
  const link = document.body.appendChild(document.createElement('a'));
  const heard: string[] = [];
  const send = (event: Event) => link.dispatchEvent(event);
  const options = { bubbles: true, cancelable: true, clientX, detail };
  for (const kind of answeredTo) link.addEventListener(kind, () => heard.push(kind));
  send(new PointerEvent('pointerdown', { ...options, pointerType }));
  if (pointerType === 'touch') for (const kind of ['touchstart', 'touchend']) send(new Event(kind, options));
  const focuses = send(new MouseEvent('mousedown', options));
  const follows = send(new MouseEvent('click', options));
  return { heard, focuses, follows, dropped: isTapDropped() };
}

test.each([
  { by: 'touch', kinds: answeredTo },
  { by: 'mouse', kinds: ['mousedown', 'click'] },
])('the rest of a double tap by $by presses nothing that has come under it', ({ by, kinds }) => {
  const pressed = { heard: kinds, focuses: true, follows: true, dropped: false };
  expect(tap(by, 50, 1)).toEqual(pressed);
  dropSecondTap();
  expect(tap(by, 50, 2)).toEqual({ heard: [], focuses: false, follows: false, dropped: true });
  expect(tap(by, 200, 1)).toEqual(pressed);
});

test.each([
  { movedBy: 0, hears: 'pressed' },
  { movedBy: 40, hears: 'neighbour' },
])('a button that slides away under a pointer that moves by $movedBy: $hears is clicked', (example) => {
  const heard: string[] = [];
  const [pressed, neighbour] = ['pressed', 'neighbour'].map((name) => {
    const row = document.body.appendChild(document.createElement('button'));
    row.addEventListener('click', () => heard.push(name));
    return row;
  });
  const options = { bubbles: true, cancelable: true, detail: 1 };
  pressed!.dispatchEvent(new PointerEvent('pointerdown', { ...options, pointerType: 'mouse', clientY: 500 }));
  neighbour!.dispatchEvent(new MouseEvent('click', { ...options, clientY: 500 + example.movedBy }));
  expect(heard).toEqual([example.hears]);
});
