import { type ComponentRef, useRef, useState } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';

import { useCapturePart } from './captureParts';

interface NotCapturedProps extends ViewProps {
  /** With a name, it is left out only of the captures that list it under `without`. */
  name?: string;
}

/** A view that the user sees and `captureView` doesn't. It fills its parent, unless it gets a style. */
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
