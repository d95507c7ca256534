import { useEffect, useState } from 'react';

import type { Size } from '../../core/geometry';
import type { Copilot } from '../../ui/Step';
import { type Box, distance, glide } from './spotlight';

interface Spotlight {
  canvas: Size;
  target: Box;
  /** The hole in the backdrop, which moves to the target. */
  hole: Box;
}

function measure(layer: Copilot['ref'], anchor: Copilot['ref']) {
  const frame = layer.current?.getBoundingClientRect();
  if (!frame) return undefined;
  const canvas = { width: frame.width, height: frame.height };
  const box = anchor.current?.getBoundingClientRect();
  // If the control renders nothing, the tooltip is centred, so that the user can go on.
  if (!box?.width)
    return { canvas, target: { x: canvas.width / 2, y: canvas.height / 3, width: 0, height: 0 } };
  // Relative to the layer, not to the window: only some systems include the status bar in the window.
  return { canvas, target: { x: box.x - frame.x, y: box.y - frame.y, width: box.width, height: box.height } };
}

const isSettled = (last: Spotlight, canvas: Size, target: Box) =>
  distance(last.hole, target) === 0 &&
  last.canvas.width === canvas.width &&
  last.canvas.height === canvas.height;

/** Measures the target in each frame: no event reports that a scroll or a new row above has moved it. */
export function useSpotlight(layer: Copilot['ref'], anchor: Copilot['ref']): Spotlight | undefined {
  const [spotlight, setSpotlight] = useState<Spotlight>();

  useEffect(() => {
    let lastTime: number | undefined;
    let frame = requestAnimationFrame(function follow(time) {
      frame = requestAnimationFrame(follow);
      const elapsed = time - (lastTime ?? time);
      lastTime = time;
      const measured = measure(layer, anchor);
      if (!measured) return;
      const { canvas, target } = measured;
      setSpotlight((last) => {
        if (last && isSettled(last, canvas, target)) return last;
        return { canvas, target, hole: last ? glide(last.hole, target, elapsed) : target };
      });
    });
    return () => cancelAnimationFrame(frame);
  }, [layer, anchor]);

  return spotlight;
}
