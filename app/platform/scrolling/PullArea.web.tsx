import { type CSSProperties, useEffect, useEffectEvent, useRef } from 'react';

import { dropClicksAfterDrags } from '../taps/taps';
import type { PullAreaProps } from './PullArea';

interface Watcher {
  canPull(): boolean;
  pull(distance: number): void;
  release(distance: number): void;
  beginScroll(): void;
}

interface Point {
  clientX: number;
  clientY: number;
}

/** Wheel events with shorter pauses belong to one scroll. */
const WHEEL_PAUSE_MS = 200;
/** In points. A shorter move is neither a pull nor a scroll yet. */
const SLOP = 4;
const scrollKeys = ['ArrowDown', 'PageDown', 'End', ' ', 'Tab'];

function isAtTop(target: EventTarget | null, area: HTMLElement): boolean {
  for (let node = target as Element | null; node && node !== area; node = node.parentElement) {
    if (node.scrollTop >= 1) return false;
  }
  return true;
}

/**
 * Detects pulls and starts of scrolls, for which browsers have no events. Returns a function that stops it.
 */
function watchPullAndScroll(area: HTMLElement, watcher: Watcher): () => void {
  const stop = new AbortController();
  const { signal } = stop;
  let drag: { from: Point; atTop: boolean; kind?: 'pull' | 'other'; distance: number } | undefined;
  let lastWheel = -Infinity;

  function press(from: Point, target: EventTarget | null) {
    // If a row is removed under the finger, its `touchend` never arrives and the last pull is still active.
    if (drag?.kind === 'pull') watcher.release(0);
    drag = { from, atTop: isAtTop(target, area), distance: 0 };
  }

  function move(event: Event, to: Point) {
    if (!drag) return;
    const across = Math.abs(to.clientX - drag.from.clientX);
    drag.distance = to.clientY - drag.from.clientY;
    if (!drag.kind && Math.hypot(across, drag.distance) > SLOP) {
      drag.kind = drag.atTop && drag.distance > across && watcher.canPull() ? 'pull' : 'other';
      dropClicksAfterDrags(area, drag.kind === 'pull');
      const scrolls = event.type === 'touchmove' && Math.abs(drag.distance) > across;
      if (drag.kind === 'other' && scrolls) watcher.beginScroll();
    }
    if (drag.kind !== 'pull') return;
    // Otherwise the browser would reload the page for a finger, or select text for a mouse.
    if (event.cancelable) event.preventDefault();
    getSelection()?.removeAllRanges();
    watcher.pull(drag.distance);
  }

  function lift(event: Event) {
    if (drag?.kind === 'pull') watcher.release(event.type === 'touchcancel' ? 0 : drag.distance);
    drag = undefined;
  }

  area.addEventListener(
    'touchstart',
    (event) => event.touches.length === 1 && press(event.touches[0]!, event.target),
    { signal, passive: true },
  );
  area.addEventListener('touchmove', (event) => move(event, event.touches[0]!), { signal, passive: false });
  area.addEventListener('touchend', lift, { signal });
  area.addEventListener('touchcancel', lift, { signal });

  area.addEventListener('mousedown', (event) => event.button === 0 && press(event, event.target), { signal });
  window.addEventListener('mousemove', (event) => move(event, event), { signal });
  window.addEventListener('mouseup', lift, { signal });

  area.addEventListener(
    'wheel',
    ({ timeStamp }) => {
      if (timeStamp - lastWheel > WHEEL_PAUSE_MS) watcher.beginScroll();
      lastWheel = timeStamp;
    },
    { signal, passive: true },
  );
  area.addEventListener('keydown', ({ key }) => scrollKeys.includes(key) && watcher.beginScroll(), {
    signal,
  });

  return () => stop.abort();
}

const fill: CSSProperties = { display: 'flex', flexDirection: 'column', flex: 1, minHeight: 0 };

export function PullArea({ distance, limit, enabled, onRelease, onScrollBegin, children }: PullAreaProps) {
  const area = useRef<HTMLDivElement>(null);
  const within = (pulled: number) => Math.min(limit, Math.max(0, pulled));
  const canPull = useEffectEvent(() => enabled);
  const pull = useEffectEvent((pulled: number) => distance.set(within(pulled)));
  const release = useEffectEvent((pulled: number) => onRelease(within(pulled)));
  const beginScroll = useEffectEvent(() => onScrollBegin?.());

  useEffect(() => watchPullAndScroll(area.current!, { canPull, pull, release, beginScroll }), []);

  return (
    <div ref={area} style={fill}>
      {children({})}
    </div>
  );
}
