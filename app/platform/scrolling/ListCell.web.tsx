import { useCallback, useLayoutEffect, useRef } from 'react';
import { type LayoutChangeEvent, View, type ViewProps } from 'react-native';

/**
 * The browser tells a row's size a moment late. By then the view may have been recycled for another row, and the
 * list would look up the place it had before, which throws once the list is shorter.
 */
export function ListCell({ onLayout, ...cell }: ViewProps) {
  const latest = useRef(onLayout);
  useLayoutEffect(() => void (latest.current = onLayout));
  const report = useCallback((event: LayoutChangeEvent) => latest.current?.(event), []);
  return <View {...cell} onLayout={report} />;
}
