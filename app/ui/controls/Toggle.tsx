import { type StyleProp, type ViewStyle } from 'react-native';
import Animated, { type CSSTransitionProperties } from 'react-native-reanimated';

import { radius, space, TOUCH_TARGET } from '../../core/theme/metrics';
import { makeStyles } from '../../core/theme/ThemeContext';
import { onKeys } from '../../platform/keyboard/onKeys';
import { Text } from './Text';
import { Touchable } from './Touchable';

export interface ToggleProps {
  checked: boolean;
  onChange: (checked: boolean) => void;
  text?: string;
  disabled?: boolean;
  accessibilityLabel?: string;
  style?: StyleProp<ViewStyle>;
}

const track = { width: 48, height: 28, padding: 3 };
const thumbSize = track.height - 2 * track.padding;
const glide: CSSTransitionProperties = {
  transitionProperty: ['transform', 'backgroundColor'],
  transitionDuration: 160,
};

export function Toggle({ checked, onChange, text, disabled, accessibilityLabel = text, style }: ToggleProps) {
  const styles = useStyles();
  const translateX = checked ? track.width - track.height : 0;
  const flip = () => onChange(!checked);
  return (
    <Touchable
      role="switch"
      aria-checked={checked}
      aria-label={accessibilityLabel}
      disabled={disabled}
      activeOpacity={0.85}
      onPress={flip}
      {...(!disabled && onKeys({ ' ': flip }))}
      style={[styles.row, disabled && styles.disabled, style]}
    >
      <Animated.View style={[styles.track, checked && styles.checked, glide]}>
        <Animated.View style={[styles.thumb, { transform: [{ translateX }] }, glide]} />
      </Animated.View>
      {!!text && <Text>{text}</Text>}
    </Touchable>
  );
}

const useStyles = makeStyles((theme) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space(3),
    minHeight: TOUCH_TARGET,
    borderRadius: radius.small,
  },
  disabled: { opacity: 0.4 },
  track: { ...track, borderRadius: track.height / 2, backgroundColor: theme['border-basic-color-4'] },
  checked: { backgroundColor: theme['color-primary-default'] },
  thumb: {
    width: thumbSize,
    height: thumbSize,
    borderRadius: thumbSize / 2,
    backgroundColor: theme['text-control-color'],
  },
}));
