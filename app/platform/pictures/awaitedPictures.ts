import { type ComponentRef, useEffect, useRef } from 'react';
import type { LayoutChangeEvent, View } from 'react-native';

import type { PictureState } from '../media/captureRules';

type Node = ComponentRef<typeof View>;

/** Phones only: the mounted pictures that are not shown. The browser reads that from the page. */
const awaited = new Map<{ current: Node | null }, PictureState>();

/** What a picture view hands its image, so that a capture can wait for it. */
export function useAwaitedPicture() {
  const node = useRef<Node>(null);
  useEffect(() => () => void awaited.delete(node), []);
  return {
    node,
    // The image's own ref is no view, so it could not be asked where it stands.
    onLayout: (event: LayoutChangeEvent) => void (node.current = event.currentTarget as Node),
    onLoadStart: () => void awaited.set(node, 'loading'),
    onDisplay: () => void awaited.delete(node),
    onMissing: () => void awaited.set(node, 'missing'),
  };
}

export const arePicturesLoading = (): boolean => [...awaited.values()].includes('loading');

export const pictureStates = (view: Node): PictureState[] =>
  [...awaited].filter(([{ current }]) => current && view.contains(current)).map(([, state]) => state);
