import { StyleSheet } from 'react-native';

import { TOUCH_TARGET } from '../../core/theme/metrics';
import { tr } from '../../i18n/tr';
import { Input, type InputProps } from './Input';

export const SearchField = ({ textStyle, ...rest }: InputProps) => (
  <Input
    role="searchbox"
    inputMode="search"
    autoCapitalize="none"
    autoComplete="off"
    autoCorrect={false}
    placeholder={tr('screens.search.placeholder')}
    {...rest}
    textStyle={[styles.text, textStyle]}
  />
);

// With its border, the field is as high as a touch target.
const styles = StyleSheet.create({ text: { minHeight: TOUCH_TARGET - 2, paddingVertical: 0 } });
