import type { ViewProps } from 'react-native';
import { KeyboardAvoidingView, KeyboardStickyView, useKeyboardState } from 'react-native-keyboard-controller';

/** A view at the window's bottom that rides on the keyboard. */
export const OnKeyboard = (props: ViewProps) => <KeyboardStickyView {...props} />;

/** A screen's body that gives up as much of its bottom as the keyboard covers. */
export const AvoidKeyboard = (props: ViewProps) => (
  <KeyboardAvoidingView automaticOffset behavior="padding" {...props} />
);

export const useKeyboardHeight = (): number =>
  useKeyboardState((state) => (state.isVisible ? state.height : 0));
