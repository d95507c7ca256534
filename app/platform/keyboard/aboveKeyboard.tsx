import { type ComponentRef, type PropsWithChildren, useRef, useState } from 'react';
import { Platform, type ScrollViewProps, useWindowDimensions, View, type ViewProps } from 'react-native';
import {
  KeyboardAvoidingView,
  KeyboardAwareScrollView,
  KeyboardStickyView,
  useKeyboardState,
} from 'react-native-keyboard-controller';

/** Stands around the whole app; all the others hear of the keyboard through it. */
export { KeyboardProvider as KeyboardRoot } from 'react-native-keyboard-controller';

/** A view at the window's bottom that rides on the keyboard. */
export const OnKeyboard = (props: ViewProps) => <KeyboardStickyView {...props} />;

/** On iOS, lifts a bar that stands above the tab bar onto the keyboard. */
export function RideKeyboard({ children }: PropsWithChildren) {
  const place = useRef<ComponentRef<typeof View>>(null);
  const window = useWindowDimensions();
  const [roomBelow, setRoomBelow] = useState(0);
  const measure = () =>
    place.current?.measureInWindow((_x, y, _width, height) => setRoomBelow(window.height - y - height));

  return (
    <View ref={place} onLayout={measure}>
      <KeyboardStickyView enabled={Platform.OS === 'ios'} offset={{ opened: roomBelow }}>
        {children}
      </KeyboardStickyView>
    </View>
  );
}

/** A screen's body that gives up as much of its bottom as the keyboard covers. */
export const AvoidKeyboard = (props: ViewProps) => (
  <KeyboardAvoidingView automaticOffset behavior="padding" {...props} />
);

/** A scroll view that keeps the focused field above the keyboard. */
export const ScrollableAvoidKeyboard = (props: ScrollViewProps) => (
  <KeyboardAwareScrollView bottomOffset={24} keyboardShouldPersistTaps="handled" {...props} />
);

export const useKeyboardHeight = (): number =>
  useKeyboardState((state) => (state.isVisible ? state.height : 0));
