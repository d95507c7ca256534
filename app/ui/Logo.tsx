import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { logo } from '../core/media/images';
import { Picture } from '../platform/pictures/Picture';
import { Text } from './controls/Text';
import { lowLine } from './controls/textStyle';

interface LogoProps {
  /** The width of the picture. The size of the word follows from it. */
  width: number;
  /** The colour of the word. White by default in both themes, since the logo lies on pictures. */
  tintColor?: string;
  style?: StyleProp<ViewStyle>;
}

/** The app's logo, as in the corner of shared pictures. */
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
