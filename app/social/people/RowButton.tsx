import { StyleSheet, View } from 'react-native';

import { space } from '../../core/theme/metrics';
import { tr } from '../../i18n/tr';
import { Button, type ButtonProps } from '../../ui';

const longestLabel = Math.max(tr('screens.search.follow').length, tr('screens.search.unfollow').length);
const LETTER_WIDTH = 7.8;
const minWidth = Math.max(85, Math.ceil(longestLabel * LETTER_WIDTH) + space(2));

/** The button at the end of a user's row. It has the same width for both texts of the follow button. */
export function RowButton(props: Omit<ButtonProps, 'size' | 'style'>) {
  return <Button {...props} size="tiny" style={[styles.button, { minWidth }]} />;
}

/** Takes up the button's space in a row without a button. */
export const RowButtonSpace = () => <View style={styles.button} />;

const styles = StyleSheet.create({
  button: {
    minWidth,
    height: 30,
    marginLeft: 10,
    paddingHorizontal: space(1),
  },
});
