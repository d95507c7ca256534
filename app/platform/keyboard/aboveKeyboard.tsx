import { type PropsWithChildren, useLayoutEffect } from 'react';
import { type ScrollViewProps, View, type ViewProps } from 'react-native';
import {
  KeyboardAwareScrollView,
  KeyboardController,
  KeyboardStickyView,
  useKeyboardHandler,
  useKeyboardState,
} from 'react-native-keyboard-controller';
import Animated, { useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { ListDragContext, usePageFoot } from './pageFoot';

/** Stands around the whole app; all the others hear of the keyboard through it. */
export { KeyboardProvider as KeyboardRoot } from 'react-native-keyboard-controller';

/** Counted from the window's edge; 0 while the keyboard is hidden. */
export const useKeyboardHeight = (): number => useKeyboardState(({ height }) => height);

/** The body of a page that is written in: its foot rides on the keyboard. */
export function AvoidKeyboard({ style, ...props }: ViewProps) {
  const { tabBar, edge } = usePageFoot();
  const height = useSharedValue(KeyboardController.state().height);
  const follow = (keyboard: { height: number }) => {
    'worklet';
    height.value = keyboard.height;
  };
  useKeyboardHandler({ onMove: follow, onInteractive: follow, onEnd: follow }, []);
  // A page that is covered hears nothing, and runs this again when it is back.
  useLayoutEffect(() => void (height.value = KeyboardController.state().height), [height]);
  const foot = useAnimatedStyle(() => ({ paddingBottom: Math.max(height.value - tabBar, edge) }));
  return <Animated.View {...props} style={[style, foot]} />;
}

/**
 * All that lies under a search field. It ends above the keyboard too, but is laid out only once when that comes or
 * goes, because lists are slow to follow. Dragging one puts the keyboard away.
 */
export function UnderSearchField({ children }: PropsWithChildren) {
  const { tabBar, edge } = usePageFoot();
  const marginBottom = Math.max(useKeyboardHeight() - tabBar, edge);
  return (
    <ListDragContext value="on-drag">
      <View style={{ flex: 1, marginBottom }}>{children}</View>
    </ListDragContext>
  );
}

/** A view at the foot of a page, above the window's edge, that rides on the keyboard and moves nothing else. */
export const OnKeyboard = (props: ViewProps) => (
  <KeyboardStickyView offset={{ opened: useSafeAreaInsets().bottom }} {...props} />
);

/** A scroll view that keeps the focused field above the keyboard, with room for a button between them. */
export const ScrollableAvoidKeyboard = (props: ScrollViewProps) => (
  <KeyboardAwareScrollView bottomOffset={96} keyboardShouldPersistTaps="handled" {...props} />
);
