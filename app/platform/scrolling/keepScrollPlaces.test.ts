// @vitest-environment happy-dom
import { expect, test, vi } from 'vitest';

import { keepScrollPlaces } from './keepScrollPlaces';

test('a list that was covered has its place again, also if it goes to its start only when it is shown', () => {
  const list = document.body.appendChild(document.createElement('div'));
  let covered = false;
  list.getClientRects = () => (covered ? [] : [{}]) as never;
  let tellSize = () => {};
  class FakeObserver {
    constructor(heard: (entries: object[]) => void) {
      tellSize = () => heard([{ target: list }]);
    }
    observe() {}
  }
  vi.stubGlobal('ResizeObserver', FakeObserver);
  keepScrollPlaces();

  function scroll(to: number) {
    list.scrollTop = to;
    list.dispatchEvent(new Event('scroll'));
  }
  for (const goesToStart of [() => scroll(0), () => {}]) {
    scroll(300);
    covered = true;
    tellSize();
    list.scrollTop = 0;
    covered = false;
    goesToStart();
    tellSize();
    expect(list.scrollTop).toBe(300);
  }
});
