/*
 * Puts a search field into the navigation header and hands its text back to the calling screen as
 * state, so each change of the text renders that screen again with the new value.
 */
import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect, useState } from 'react';
import { useWindowDimensions } from 'react-native';

import type { ScreenProps } from '../../../core/navigation/feature';
import { type InputProps, SearchField } from '../../../ui';

function InputBar({ onChangeText }: Pick<InputProps, 'onChangeText'>) {
  // On a window 400 wide the field asks for 332, and maxWidth keeps it within its container.
  const width = 0.83 * useWindowDimensions().width;
  return <SearchField onChangeText={onChangeText} style={{ width, maxWidth: '100%' }} />;
}

/** Shows a search field in place of the screen's title, and returns its text. */
export function useHeaderSearch(): string {
  const navigation = useNavigation() as ScreenProps<'templateStore'>['navigation'];
  const [text, setText] = useState('');
  useLayoutEffect(() => {
    navigation.setOptions({
      headerTitleAlign: 'left',
      headerTitle: () => <InputBar onChangeText={setText} />,
    });
  }, [navigation]);
  return text;
}
