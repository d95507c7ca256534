import { ScrollView, type ScrollViewProps } from 'react-native';

// The browser itself scrolls a focused field into view.
export function KeyboardAwareScrollView(props: ScrollViewProps) {
  return <ScrollView keyboardShouldPersistTaps="handled" {...props} />;
}
