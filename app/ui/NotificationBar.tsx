import { type StyleProp, type ViewStyle } from 'react-native';

import { space, touchTarget } from '../core/theme/metrics';
import { makeStyles, useTheme } from '../core/theme/ThemeContext';
import { Text } from './controls/Text';
import { Touchable } from './controls/Touchable';
import { type GlyphName, Icon } from './icons/Icon';

interface NotificationBarProps {
  iconName: GlyphName;
  title: string;
  /** Without it the bar only tells. */
  onPress?: () => void;
  /** Its place; without one it stands in the flow of the screen. */
  containerStyle?: StyleProp<ViewStyle>;
}

/** A band from edge to edge that points at something waiting for the user. */
export function NotificationBar({ iconName, title, onPress, containerStyle }: NotificationBarProps) {
  const styles = useStyles();
  const white = useTheme()['text-control-color'];
  return (
    <Touchable disabled={!onPress} activeOpacity={0.8} onPress={onPress} style={[styles.bar, containerStyle]}>
      <Icon name={iconName} width={25} height={25} fill={white} />
      <Text category="label" status="control" style={styles.title}>
        {title}
      </Text>
    </Touchable>
  );
}

const useStyles = makeStyles((theme) => ({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 5,
    minHeight: touchTarget,
    paddingVertical: 7,
    paddingHorizontal: space(4),
    backgroundColor: theme['background-notice-color'],
  },
  title: { flexShrink: 1, textAlign: 'center' },
}));
