import { type ComponentRef, type RefObject, useLayoutEffect } from 'react';
import type { View } from 'react-native';

import { type CaptureSettings, type PictureState, untilShown } from './captureRules';

type Node = ComponentRef<typeof View>;

/** A ref to a mounted view, on or off the screen. The view needs `collapsable={false}`. */
export type CapturedView = RefObject<Node | null>;

/** A view that needs special treatment in captures. */
export interface CapturePart {
  /** The states of all pictures that the view loads. */
  states?(): PictureState[];
  /** Retries the pictures that failed to load. */
  retry?(): void;
  /** For the browser: returns a live canvas as a picture's URL, with `scale` pixels per point. */
  sharpCopy?(scale: number): string;
  isLeftOut?(settings: CaptureSettings): boolean;
  /** For phones, which capture what the screen shows. */
  setHidden?(hidden: boolean): void;
}

const parts = new Map<CapturedView, CapturePart>();

export function useCapturePart(view: CapturedView, part: CapturePart): void {
  useLayoutEffect(() => {
    parts.set(view, part);
    return () => void parts.delete(view);
  });
}

/**
 * Rendered beside a picture that failed to load. It retries the picture before each capture. Otherwise the
 * view could never be captured again.
 */
export function RetryAtCapture({ view, retry }: { view: CapturedView; retry(): void }): null {
  useCapturePart(view, { retry });
  return null;
}

export const partsInside = (view: Node) =>
  [...parts].flatMap(([{ current: node }, part]) => (node && view.contains(node) ? [{ ...part, node }] : []));

/** Waits for two frames. Then the latest changes are on the screen. */
export const screenDrawn = (): Promise<unknown> =>
  new Promise((resolve) => requestAnimationFrame(() => requestAnimationFrame(resolve)));

/** Waits until the view shows all its pictures, including those in live canvases. */
export async function untilComplete(view: Node, pictureStates: () => PictureState[]): Promise<void> {
  const hasCanvas = () => partsInside(view).some(({ states }) => states);
  for (const part of partsInside(view)) part.retry?.();
  if (hasCanvas()) await screenDrawn();
  await untilShown(() => [...pictureStates(), ...partsInside(view).flatMap((part) => part.states?.() ?? [])]);
  if (hasCanvas()) await screenDrawn();
}
