import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { logo } from '../core/media/images';
import { Picture } from '../platform/pictures/Picture';
import { Text } from './controls/Text';
import { lowLine } from './controls/textStyle';

interface LogoProps {
  /** Of the picture; the word's size follows from it. */
  width: number;
  /** Of the word. White in both themes when absent, since the mark lies on pictures. */
  tintColor?: string;
  style?: StyleProp<ViewStyle>;
}

/** The app's mark, as it stands in a corner of what is shared. */
export function Logo({ width, tintColor, style }: LogoProps) {
  return (
    <View aria-hidden style={[styles.logo, style]}>
      <Picture source={logo.imageSource} fit="contain" style={{ width, height: width }} />
      <Text category="h6" status="control" style={[lowLine(width / 4), !!tintColor && { color: tintColor }]}>
        KOVIRA
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  logo: { alignItems: 'center', justifyContent: 'center', gap: 5, padding: 3, pointerEvents: 'none' },
});
