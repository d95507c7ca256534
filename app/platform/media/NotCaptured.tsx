import { type ComponentRef, useRef, useState } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';

import { useCapturePart } from './captureParts';

interface NotCapturedProps extends ViewProps {
  /** A view with a name is left out only of captures that list the name in `without`. */
  name?: string;
}

/** A view that `captureView` leaves out. Without a `style`, it fills its parent. */
export function NotCaptured({ name, style = StyleSheet.absoluteFill, ...props }: NotCapturedProps) {
  const view = useRef<ComponentRef<typeof View>>(null);
  const [captures, setCaptures] = useState(0);
  useCapturePart(view, {
    isLeftOut: ({ without = [] }) => name === undefined || without.includes(name),
    setHidden: (hidden) => setCaptures((count) => count + (hidden ? 1 : -1)),
  });
  return (
    <View
      ref={view}
      collapsable={false}
      {...props}
      style={[styles.view, style, captures > 0 && styles.hidden]}
    />
  );
}

const styles = StyleSheet.create({ view: { pointerEvents: 'box-none' }, hidden: { opacity: 0 } });
