import { space, TOUCH_TARGET } from '../core/theme/metrics';
import { makeStyles, useTheme } from '../core/theme/ThemeContext';
import { Text } from './controls/Text';
import { Touchable } from './controls/Touchable';
import { type GlyphName, Icon } from './icons/Icon';

interface NotificationBarProps {
  iconName: GlyphName;
  title: string;
  /** Without it, the bar can't be pressed. */
  onPress?: () => void;
}

/** A full-width bar that points out something for the user to do. */
export function NotificationBar({ iconName, title, onPress }: NotificationBarProps) {
  const styles = useStyles();
  const white = useTheme()['text-control-color'];
  return (
    <Touchable disabled={!onPress} activeOpacity={0.8} onPress={onPress} style={styles.bar}>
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
    minHeight: TOUCH_TARGET,
    paddingVertical: 7,
    paddingHorizontal: space(4),
    backgroundColor: theme['background-notice-color'],
  },
  title: { flexShrink: 1, textAlign: 'center' },
}));
