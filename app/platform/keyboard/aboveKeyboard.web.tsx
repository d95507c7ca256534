import { View } from 'react-native';

import type * as Phone from './aboveKeyboard';

// The browser moves a focused field above the keyboard by itself.
export const OnKeyboard: typeof Phone.OnKeyboard = (props) => <View {...props} />;
export const AvoidKeyboard: typeof Phone.AvoidKeyboard = OnKeyboard;
export const useKeyboardHeight: typeof Phone.useKeyboardHeight = () => 0;
