import { type ComponentRef, type PropsWithChildren, useRef, useState } from 'react';
import { Platform, useWindowDimensions, View } from 'react-native';
import { KeyboardStickyView } from 'react-native-keyboard-controller';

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
