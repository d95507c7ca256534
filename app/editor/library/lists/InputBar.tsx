import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect, useState } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';

import type { ScreenProps } from '../../../core/navigation/feature';
import { touchTarget } from '../../../core/theme/metrics';
import { tr } from '../../../i18n/tr';
import { Input, type InputProps } from '../../../ui';

export function SearchField(props: Pick<InputProps, 'onChangeText' | 'style'>) {
  return (
    <Input
      {...props}
      role="searchbox"
      inputMode="search"
      autoCapitalize="none"
      autoComplete="off"
      autoCorrect={false}
      placeholder={tr('screens.search.placeholder')}
      textStyle={styles.text}
    />
  );
}

function InputBar({ onChangeText }: Pick<InputProps, 'onChangeText'>) {
  const width = 0.83 * useWindowDimensions().width;
  return <SearchField onChangeText={onChangeText} style={{ width, maxWidth: '100%' }} />;
}

/** Makes a search field the title of the screen, and answers its text. */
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

const styles = StyleSheet.create({ text: { minHeight: touchTarget - 6, paddingVertical: 0 } });
