import { ScrollView, type ScrollViewProps } from 'react-native';

// The browser itself scrolls a focused field into view.
export function ScrollableAvoidKeyboard(props: ScrollViewProps) {
  return <ScrollView keyboardShouldPersistTaps="handled" {...props} />;
}
