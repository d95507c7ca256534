import { useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';

/** The size of the view that gets `onLayout`: 0 by 0 until it is laid out. */
export function useParentSize() {
  const [size, setSize] = useState({ width: 0, height: 0 });
  function onLayout({ nativeEvent }: LayoutChangeEvent) {
    const { width, height } = nativeEvent.layout;
    setSize({ width, height });
  }
  return { onLayout, ...size };
}
