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
import { ListDragContext, usePageFoot } from './bottomInset';

/** Stands around the whole app; all the others hear of the keyboard through it. */
export { KeyboardProvider as KeyboardRoot } from 'react-native-keyboard-controller';

let latestHeight = 0;
const changes = new Listeners();

// One that is back at once, as after a look into another app, tells only that it did show.
for (const event of ['keyboardWillShow', 'keyboardDidShow', 'keyboardDidHide'] as const)
  KeyboardEvents.addListener(event, ({ height }) => {
    latestHeight = height;
    changes.emit();
  });

/** Counted from the window's edge; 0 while the keyboard is hidden. */
export const useKeyboardHeight = (): number => useSyncExternalStore(changes.add, () => latestHeight);

/** The body of a page that is written in: its foot rides on the keyboard. */
export function AvoidKeyboard({ style, ...props }: ViewProps) {
  const { tabBar, edge } = usePageFoot();
  const height = useSharedValue(latestHeight);
  const follow = (keyboard: { height: number }) => {
    'worklet';
    height.value = keyboard.height;
  };
  useKeyboardHandler({ onMove: follow, onInteractive: follow, onEnd: follow }, []);
  // A page that is covered hears nothing, and runs this again when it is back.
  useLayoutEffect(() => void (height.value = latestHeight), [height]);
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
