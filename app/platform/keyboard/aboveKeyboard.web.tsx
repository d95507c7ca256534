// The browser itself moves a focused field above the keyboard, and tells nobody where that stands.
import { ScrollView, View } from 'react-native';

import type * as Phone from './aboveKeyboard';
import { usePageFoot } from './bottomInset';

export { Fragment as KeyboardRoot } from 'react';

export const useKeyboardHeight: typeof Phone.useKeyboardHeight = () => 0;
export const AvoidKeyboard: typeof Phone.AvoidKeyboard = ({ style, ...props }) => (
  <View {...props} style={[style, { paddingBottom: usePageFoot().edge }]} />
);
export const UnderSearchField: typeof Phone.UnderSearchField = ({ children }) => (
  <AvoidKeyboard style={{ flex: 1 }}>{children}</AvoidKeyboard>
);
export const OnKeyboard: typeof Phone.OnKeyboard = (props) => <View {...props} />;
export const ScrollableAvoidKeyboard: typeof Phone.ScrollableAvoidKeyboard = (props) => (
  <ScrollView keyboardShouldPersistTaps="handled" {...props} />
);
