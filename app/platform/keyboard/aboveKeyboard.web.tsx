// The browser itself moves a focused field above the keyboard, and tells nobody where that stands.
import { ScrollView, View } from 'react-native';

import type * as Phone from './aboveKeyboard';

export { Fragment as KeyboardRoot, Fragment as RideKeyboard } from 'react';

export const OnKeyboard: typeof Phone.OnKeyboard = (props) => <View {...props} />;
export const AvoidKeyboard: typeof Phone.AvoidKeyboard = OnKeyboard;
export const ScrollableAvoidKeyboard: typeof Phone.ScrollableAvoidKeyboard = (props) => (
  <ScrollView keyboardShouldPersistTaps="handled" {...props} />
);
export const useKeyboardHeight: typeof Phone.useKeyboardHeight = () => 0;
