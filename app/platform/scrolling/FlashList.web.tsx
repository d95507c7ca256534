// oxlint-disable-next-line no-restricted-imports -- this is what everyone else uses
import { FlashList as Engine } from '@shopify/flash-list';
import { useCallback, useLayoutEffect, useRef } from 'react';
import { type LayoutChangeEvent, View, type ViewProps } from 'react-native';

import type * as Phones from './FlashList';

/**
 * The browser tells a row's size a moment late. By then the view may have been recycled for another row, and the
 * list would look up the place it had before, which throws once the list is shorter.
 */
function Cell({ onLayout, ...cell }: ViewProps) {
  const latest = useRef(onLayout);
  useLayoutEffect(() => void (latest.current = onLayout));
  const report = useCallback((event: LayoutChangeEvent) => latest.current?.(event), []);
  return <View {...cell} onLayout={report} />;
}

export const FlashList: typeof Phones.FlashList = (props) => (
  <Engine CellRendererComponent={Cell} {...props} />
);
