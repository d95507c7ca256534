import { type ComponentRef, useEffect, useLayoutEffect, useRef } from 'react';
import type { LayoutChangeEvent, View } from 'react-native';

import type { PictureState } from '../media/captureRules';

type Node = ComponentRef<typeof View>;

/** A number says from when on the picture is shown. */
type Progress = 'loading' | 'missing' | number;

/** Phones only: the mounted pictures. The browser reads that from the page. */
const pictures = new Map<{ current: Node | null }, Progress>();

function stateOf(progress: Progress): PictureState {
  if (typeof progress === 'string') return progress;
  return progress > Date.now() ? 'loading' : 'shown';
}

/** What a picture view hands its image, so that a capture can wait for it. */
export function useAwaitedPicture(isEmpty: boolean, fadeInMs: number) {
  const node = useRef<Node>(null);
  // An image that loses its source reports nothing, and what it last awaited would fail every capture. Later than the
  // layout, the next picture may have reported that it loads.
  useLayoutEffect(() => {
    if (isEmpty) pictures.delete(node);
  }, [isEmpty]);
  // Not a layout effect: its cleanup also runs when a covered screen is frozen, and a picture that still loads there
  // would be missing in the next capture.
  useEffect(() => () => void pictures.delete(node), []);
  return {
    node,
    // The image's own ref is no view, so it could not be asked where it stands.
    onLayout: (event: LayoutChangeEvent) => void (node.current = event.currentTarget as Node),
    onLoadStart: () => void pictures.set(node, 'loading'),
    // It comes when the picture begins to fade in, and a capture would catch that nearly clear.
    onDisplay: () => void pictures.set(node, Date.now() + fadeInMs),
    onMissing: () => void pictures.set(node, 'missing'),
  };
}

export const arePicturesLoading = (): boolean =>
  [...pictures.values()].some((progress) => stateOf(progress) === 'loading');

export const pictureStates = (view: Node): PictureState[] =>
  [...pictures].flatMap(([{ current }, progress]) => {
    const state = stateOf(progress);
    return state !== 'shown' && current && view.contains(current) ? [state] : [];
  });
