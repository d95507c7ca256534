import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';

import { radius, space, TOUCH_TARGET } from '../../core/theme/metrics';
import { useTheme } from '../../core/theme/ThemeContext';
import type { Theme } from '../../core/theme/themes';
import type { IconRenderer, IconStyle } from '../icons/Icon';
import { type Status, statusTextColor } from './status';
import { Text } from './Text';
import { Touchable, type TouchableProps } from './Touchable';
import { TouchArea } from './TouchArea';

const sizes = {
  tiny: { height: 28, fontSize: 12, icon: 14 },
  small: { height: 36, fontSize: 13, icon: 16 },
  medium: { height: 44, fontSize: 14, icon: 20 },
  large: { height: 48, fontSize: 15, icon: 22 },
  giant: { height: 52, fontSize: 16, icon: 24 },
};

// In a style sheet, because in the browser an inline padding would win over a caller's `paddingLeft`.
const paddings = StyleSheet.create({
  tiny: { paddingHorizontal: space(3), paddingVertical: space(1) },
  small: { paddingHorizontal: space(4), paddingVertical: space(1) },
  medium: { paddingHorizontal: space(4), paddingVertical: space(2) },
  large: { paddingHorizontal: space(5), paddingVertical: space(2) },
  giant: { paddingHorizontal: space(6), paddingVertical: space(2) },
});

type Appearance = 'filled' | 'outline' | 'ghost';

export interface ButtonProps extends Omit<TouchableProps, 'children'> {
  /** The label. Anything but text is rendered unchanged. */
  children?: ReactNode;
  icon?: IconRenderer;
  iconStyle?: IconStyle;
  size?: keyof typeof sizes;
  appearance?: Appearance;
  status?: Status;
  textStyle?: StyleProp<TextStyle>;
}

function colorsOf(theme: Theme, appearance: Appearance, status: Status, disabled: boolean) {
  const text = theme[disabled ? 'text-disabled-color' : statusTextColor[status]];
  if (appearance === 'ghost') return { text };
  if (appearance === 'outline') {
    return { text, border: disabled || status === 'basic' ? theme['border-basic-color-4'] : text };
  }
  if (disabled || status === 'basic') return { text, fill: theme['background-basic-color-3'] };
  if (status === 'control')
    return { text: theme['color-primary-pressed'], fill: theme['text-control-color'] };
  return { text: theme['text-control-color'], fill: theme[`color-${status}-default`] };
}

export function Button({
  children,
  icon,
  iconStyle,
  size = 'medium',
  appearance = 'filled',
  status = 'primary',
  textStyle,
  style,
  ...rest
}: ButtonProps) {
  const { height, fontSize, icon: iconSize } = sizes[size];
  const { text, fill, border } = colorsOf(useTheme(), appearance, status, rest.disabled === true);
  const frame = {
    minHeight: height,
    minWidth: height,
    backgroundColor: fill,
    borderColor: border,
    borderWidth: border ? 1 : 0,
  };
  return (
    <Touchable
      activeOpacity={0.75}
      {...rest}
      style={[styles.button, children !== undefined && paddings[size], frame, style]}
    >
      {height < TOUCH_TARGET && <TouchArea />}
      {icon?.({ width: iconSize, height: iconSize, tintColor: text, ...iconStyle })}
      {typeof children === 'string' || typeof children === 'number' ? (
        <Text category="s1" style={[styles.label, { fontSize, color: text }, textStyle]}>
          {children}
        </Text>
      ) : (
        children
      )}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space(2),
    borderRadius: radius.small,
  },
  label: { flexShrink: 1, textAlign: 'center' },
});
