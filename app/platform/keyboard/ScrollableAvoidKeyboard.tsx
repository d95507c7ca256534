import type { ScrollViewProps } from 'react-native';
import { KeyboardAwareScrollView as ScrollView } from 'react-native-keyboard-controller';

/** A scroll view that keeps the focused field above the keyboard. */
export function ScrollableAvoidKeyboard(props: ScrollViewProps) {
  return <ScrollView bottomOffset={24} keyboardShouldPersistTaps="handled" {...props} />;
}
