import { type ComponentRef, type RefObject, useLayoutEffect } from 'react';
import type { View } from 'react-native';

import { type CaptureSettings, type PictureState, untilShown } from './captureRules';

type Node = ComponentRef<typeof View>;

/** A ref to a view that stands on the screen or beside it. The view needs `collapsable={false}`. */
export type CapturedView = RefObject<Node | null>;

/** A view that a capture can't simply copy. */
export interface CapturePart {
  /** Of all that it loads. */
  states?(): PictureState[];
  /** Loads again what is missing. */
  retry?(): void;
  /** In the browser: a live canvas with so many pixels for each point, as the address of a picture. */
  sharpCopy?(scale: number): string;
  isLeftOut?(settings: CaptureSettings): boolean;
  /** On phones, which capture what the screen shows. */
  setHidden?(hidden: boolean): void;
}

const parts = new Map<CapturedView, CapturePart>();

export function useCapturePart(view: CapturedView, part: CapturePart): void {
  useLayoutEffect(() => {
    parts.set(view, part);
    return () => void parts.delete(view);
  });
}

/** Stands beside a picture that could not be loaded. Else the view could never be captured, also once it can be had. */
export function RetryAtCapture({ view, retry }: { view: CapturedView; retry(): void }): null {
  useCapturePart(view, { retry });
  return null;
}

export const partsInside = (view: Node) =>
  [...parts].flatMap(([{ current: node }, part]) => (node && view.contains(node) ? [{ ...part, node }] : []));

/** After two frames, what has just been changed is on the screen. */
export const screenDrawn = (): Promise<unknown> =>
  new Promise((resolve) => requestAnimationFrame(() => requestAnimationFrame(resolve)));

/** Waits until the view's pictures are shown, and its live canvas has drawn all that it loads. */
export async function untilComplete(view: Node, pictureStates: () => PictureState[]): Promise<void> {
  const hasCanvas = () => partsInside(view).some(({ states }) => states);
  for (const part of partsInside(view)) part.retry?.();
  if (hasCanvas()) await screenDrawn();
  await untilShown(() => [...pictureStates(), ...partsInside(view).flatMap((part) => part.states?.() ?? [])]);
  if (hasCanvas()) await screenDrawn();
}
