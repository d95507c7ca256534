// The browser itself moves a focused field above the keyboard. It doesn't report the keyboard's height.
import { ScrollView, View } from 'react-native';

import type * as Phones from './aboveKeyboard';
import { useBottomInsets } from './bottomInset';

export { Fragment as KeyboardRoot } from 'react';

export const useKeyboardHeight: typeof Phones.useKeyboardHeight = () => 0;
export const AvoidKeyboard: typeof Phones.AvoidKeyboard = ({ style, ...props }) => (
  <View {...props} style={[style, { paddingBottom: useBottomInsets().edge }]} />
);
export const UnderSearchField: typeof Phones.UnderSearchField = ({ children }) => (
  <AvoidKeyboard style={{ flex: 1 }}>{children}</AvoidKeyboard>
);
export const OnKeyboard: typeof Phones.OnKeyboard = (props) => <View {...props} />;
export const ScrollableAvoidKeyboard: typeof Phones.ScrollableAvoidKeyboard = (props) => (
  <ScrollView keyboardShouldPersistTaps="handled" {...props} />
);
