import { type PropsWithChildren, useLayoutEffect, useSyncExternalStore } from 'react';
import { type ScrollViewProps, View, type ViewProps } from 'react-native';
import {
  KeyboardAwareScrollView,
  KeyboardEvents,
  KeyboardStickyView,
  useKeyboardHandler,
} from 'react-native-keyboard-controller';
import Animated, { useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Listeners } from '../Listeners';
import { ListDragContext, useBottomInsets } from './bottomInset';

/** The provider around the whole app, which all other components of this file need. */
export { KeyboardProvider as KeyboardRoot } from 'react-native-keyboard-controller';

let latestHeight = 0;
const changes = new Listeners();

// `keyboardWillShow` is missing when the keyboard returns at once, for example after a switch to another app.
for (const event of ['keyboardWillShow', 'keyboardDidShow', 'keyboardDidHide'] as const)
  KeyboardEvents.addListener(event, ({ height }) => {
    latestHeight = height;
    changes.emit();
  });

/** The keyboard's height from the bottom of the window. It is 0 while the keyboard is hidden. */
export const useKeyboardHeight = (): number => useSyncExternalStore(changes.add, () => latestHeight);

/** The body of a page with text fields. Its bottom edge moves with the keyboard. */
export function AvoidKeyboard({ style, ...props }: ViewProps) {
  const { tabBar, edge } = useBottomInsets();
  const height = useSharedValue(latestHeight);
  const follow = (keyboard: { height: number }) => {
    'worklet';
    height.value = keyboard.height;
  };
  useKeyboardHandler({ onMove: follow, onInteractive: follow, onEnd: follow }, []);
  // A covered page gets no keyboard events. This effect runs again when the page is back.
  useLayoutEffect(() => void (height.value = latestHeight), [height]);
  const foot = useAnimatedStyle(() => ({ paddingBottom: Math.max(height.value - tabBar, edge) }));
  return <Animated.View {...props} style={[style, foot]} />;
}

/**
 * The content below a search field. It ends above the keyboard, but changes its height only once when the
 * keyboard opens or closes, because lists are too slow to follow the animation. Dragging a list closes the
 * keyboard.
 */
export function UnderSearchField({ children }: PropsWithChildren) {
  const { tabBar, edge } = useBottomInsets();
  const marginBottom = Math.max(useKeyboardHeight() - tabBar, edge);
  return (
    <ListDragContext value="on-drag">
      <View style={{ flex: 1, marginBottom }}>{children}</View>
    </ListDragContext>
  );
}

/** A view at the bottom of a page that moves with the keyboard. The rest of the page stays in place. */
export const OnKeyboard = (props: ViewProps) => (
  <KeyboardStickyView offset={{ opened: useSafeAreaInsets().bottom }} {...props} />
);

/** A scroll view that keeps the focused field above the keyboard, with space for a button between them. */
export const ScrollableAvoidKeyboard = (props: ScrollViewProps) => (
  <KeyboardAwareScrollView bottomOffset={96} keyboardShouldPersistTaps="handled" {...props} />
);
