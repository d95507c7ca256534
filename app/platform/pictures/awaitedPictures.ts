import { type ComponentRef, useEffect, useLayoutEffect, useRef } from 'react';
import type { LayoutChangeEvent, View } from 'react-native';

import type { PictureState } from '../media/captureRules';

type Node = ComponentRef<typeof View>;

/** A number is the time from which the picture is fully shown. */
type Progress = 'loading' | 'missing' | number;

/** All mounted pictures. Only for phones: in the browser, captures find them in the DOM. */
const pictures = new Map<{ current: Node | null }, Progress>();

function stateOf(progress: Progress): PictureState {
  if (typeof progress === 'string') return progress;
  return progress > Date.now() ? 'loading' : 'shown';
}

/** Returns the event handlers for an image, so that captures can wait for it. */
export function useAwaitedPicture(isEmpty: boolean, fadeInMs: number) {
  const node = useRef<Node>(null);
  // An image without a source sends no events, so its old state would fail every capture. This must be a
  // layout effect: a later one could delete the state of the next picture.
  useLayoutEffect(() => {
    if (isEmpty) pictures.delete(node);
  }, [isEmpty]);
  // Not a layout effect, because its cleanup also runs when a covered screen is frozen. The next capture
  // would not wait for a picture that still loads there.
  useEffect(() => () => void pictures.delete(node), []);
  return {
    node,
    // The image's own ref is no view, so `contains` would not work with it.
    onLayout: (event: LayoutChangeEvent) => void (node.current = event.currentTarget as Node),
    onLoadStart: () => void pictures.set(node, 'loading'),
    // `onDisplay` comes when the picture starts to fade in. At that time it is nearly transparent.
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
