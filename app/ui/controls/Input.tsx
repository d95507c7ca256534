import type { ReactNode } from 'react';
import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';

import { radius, space, TOUCH_TARGET } from '../../core/theme/metrics';
import { makeStyles, useTheme } from '../../core/theme/ThemeContext';
import type { IconRenderer } from '../icons/Icon';
import { type Status, statusTextColor } from './status';
import { Text } from './Text';
import { TextInput, type TextInputProps } from './TextInput';
import { Touchable } from './Touchable';

export interface InputProps extends Omit<TextInputProps, 'style'> {
  label?: string;
  caption?: string;
  status?: Status;
  disabled?: boolean;
  icon?: IconRenderer;
  onIconPress?: () => void;
  /** The name for screen readers of an icon that can be tapped. */
  iconLabel?: string;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

export function Input({
  label,
  caption,
  status,
  disabled,
  icon,
  onIconPress,
  iconLabel,
  style,
  textStyle,
  ...rest
}: InputProps) {
  const theme = useTheme();
  const styles = useStyles();

  function frame(field: ReactNode, focused: boolean) {
    const accent = status ?? (focused ? 'primary' : undefined);
    const accentColor = accent && theme[statusTextColor[accent]];
    const picture = icon?.({ width: 20, height: 20, tintColor: accentColor ?? theme['text-hint-color'] });
    return (
      <View
        style={[
          styles.frame,
          disabled && styles.flat,
          accentColor !== undefined && { borderColor: accentColor },
          // A field with a status is coloured already, so colour alone would not show the focus.
          focused && { outlineColor: accentColor, outlineStyle: 'solid', outlineWidth: 1 },
        ]}
      >
        {field}
        {icon && onIconPress ? (
          <Touchable aria-label={iconLabel} onPress={onIconPress} style={styles.icon}>
            {picture}
          </Touchable>
        ) : (
          icon && <View style={styles.icon}>{picture}</View>
        )}
      </View>
    );
  }

  return (
    <View style={[styles.column, style]}>
      {!!label && (
        <Text category="s2" appearance="hint">
          {label}
        </Text>
      )}
      <TextInput
        aria-label={rest.accessibilityLabel ?? label ?? rest.placeholder}
        aria-invalid={status === 'danger'}
        aria-disabled={disabled}
        readOnly={disabled}
        // Android would centre the text of a tall field vertically.
        textAlignVertical={rest.multiline ? 'top' : undefined}
        {...rest}
        style={[styles.text, icon && styles.beforeIcon, disabled && styles.disabled, textStyle]}
        frame={frame}
      />
      {!!caption && (
        <Text category="c1" appearance={status ? 'default' : 'hint'} status={status}>
          {caption}
        </Text>
      )}
    </View>
  );
}

const useStyles = makeStyles((theme) => ({
  column: { gap: space(2) },
  frame: {
    flexDirection: 'row',
    borderRadius: radius.small,
    borderWidth: 1,
    borderColor: theme['border-basic-color-3'],
    backgroundColor: theme['background-basic-color-2'],
  },
  text: { flex: 1, minWidth: 0, minHeight: 50, paddingHorizontal: space(4), paddingVertical: space(3) },
  flat: { backgroundColor: 'transparent' },
  beforeIcon: { paddingRight: 0 },
  disabled: { color: theme['text-hint-color'] },
  icon: { width: TOUCH_TARGET + space(1), alignItems: 'center', justifyContent: 'center' },
}));
