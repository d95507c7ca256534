import { useEffect, useState } from 'react';

import type { Size } from '../../core/geometry';
import type { Copilot } from '../../ui/Step';
import { type Box, distance, glide } from './spotlight';

interface Spotlight {
  canvas: Size;
  target: Box;
  /** On its way to the target, or on it. */
  hole: Box;
}

function measure(layer: Copilot['ref'], anchor: Copilot['ref']) {
  const frame = layer.current?.getBoundingClientRect();
  if (!frame) return undefined;
  const canvas = { width: frame.width, height: frame.height };
  const box = anchor.current?.getBoundingClientRect();
  // A control that draws nothing leaves the tooltip in the middle, from where the run can go on.
  if (!box?.width)
    return { canvas, target: { x: canvas.width / 2, y: canvas.height / 3, width: 0, height: 0 } };
  // Against the layer, not the window: the systems disagree on whether that includes the status bar.
  return { canvas, target: { x: box.x - frame.x, y: box.y - frame.y, width: box.width, height: box.height } };
}

const isSettled = (last: Spotlight, canvas: Size, target: Box) =>
  distance(last.hole, target) === 0 &&
  last.canvas.width === canvas.width &&
  last.canvas.height === canvas.height;

/** Measures at every frame: no event tells that a control has moved because of a scroll or a row loaded above it. */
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
