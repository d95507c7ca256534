// @vitest-environment happy-dom
import { expect, test } from 'vitest';

import { dropClicksAfterDrags, dropSecondTap, isTapDropped } from './taps';

const eventTypes = ['touchstart', 'touchend', 'mousedown', 'click'];

/** Taps a link. Returns the events that it gets, and whether the browser would focus and follow it. */
function tap(pointerType: string, clientX: number, detail: number) {
  const link = document.body.appendChild(document.createElement('a'));
  const heard: string[] = [];
  const send = (event: Event) => link.dispatchEvent(event);
  const options = { bubbles: true, cancelable: true, clientX, detail };
  for (const kind of eventTypes) link.addEventListener(kind, () => heard.push(kind));
  send(new PointerEvent('pointerdown', { ...options, pointerType }));
  if (pointerType === 'touch') for (const kind of ['touchstart', 'touchend']) send(new Event(kind, options));
  const focuses = send(new MouseEvent('mousedown', options));
  const follows = send(new MouseEvent('click', options));
  return { heard, focuses, follows, dropped: isTapDropped() };
}

test.each([
  { by: 'touch', kinds: eventTypes },
  { by: 'mouse', kinds: ['mousedown', 'click'] },
])('the second half of a double tap by $by does not press what has come under it', ({ by, kinds }) => {
  const pressed = { heard: kinds, focuses: true, follows: true, dropped: false };
  expect(tap(by, 50, 1)).toEqual(pressed);
  dropSecondTap();
  expect(tap(by, 50, 2)).toEqual({ heard: [], focuses: false, follows: false, dropped: true });
  expect(tap(by, 200, 1)).toEqual(pressed);
});

test('a held key presses once, wherever the focus goes, and repeats only in its own text field', () => {
  const [button, question, field] = ['button', 'button', 'textarea'].map((tag) =>
    document.body.appendChild(document.createElement(tag)),
  );
  const holds = (key: string, ...places: (HTMLElement | undefined)[]) =>
    places.map((place, index) =>
      place!.dispatchEvent(
        new KeyboardEvent('keydown', { key, repeat: index > 0, bubbles: true, cancelable: true }),
      ),
    );
  expect(holds('Enter', button, button, question, field)).toEqual([true, false, false, false]);
  expect(holds('Enter', field, field, question)).toEqual([true, true, false]);
  expect(holds('ArrowDown', button, question)).toEqual([true, true]);
});

test.each([
  { by: 'a mouse that keeps still', way: [500], moves: false, hears: ['pressed'] },
  { by: 'a mouse that moves on', way: [540], moves: false, hears: ['neighbour'] },
  { by: 'a mouse that drags what is under it, there and back', way: [540, 500], moves: true, hears: [] },
  { by: 'a mouse that trembles over it', way: [504], moves: true, hears: ['pressed'] },
])('a button that slides away is clicked by $by: $hears', ({ way, moves, hears }) => {
  const heard: string[] = [];
  const sheet = document.body.appendChild(document.createElement('div'));
  const [pressed, neighbour] = ['pressed', 'neighbour'].map((name) => {
    const row = sheet.appendChild(document.createElement('button'));
    row.addEventListener('click', () => heard.push(name));
    return row;
  });
  dropClicksAfterDrags(sheet, moves);
  const options = { bubbles: true, cancelable: true, detail: 1, pointerType: 'mouse' };
  pressed!.dispatchEvent(new PointerEvent('pointerdown', { ...options, clientY: 500 }));
  for (const clientY of way) pressed!.dispatchEvent(new PointerEvent('pointermove', { ...options, clientY }));
  neighbour!.dispatchEvent(new MouseEvent('click', { ...options, clientY: way.at(-1) }));
  expect(heard).toEqual(hears);
});
