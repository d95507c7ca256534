import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { useTheme } from '../../core/theme/ThemeContext';
import { Spinner } from '../../platform/views/Spinner';
import { Button, type ButtonProps } from './Button';

export interface ProgressButtonProps extends Pick<
  ButtonProps,
  'disabled' | 'onPress' | 'size' | 'appearance' | 'status' | 'textStyle' | 'accessibilityLabel'
> {
  text: string;
  /** Shows a spinner in place of the text. The button still takes taps unless it is `disabled` too. */
  pending?: boolean;
  /** The spinner's colour. By default white on a coloured button or a photo, otherwise the accent colour. */
  color?: string;
  style?: StyleProp<ViewStyle>;
}

export function ProgressButton({
  text,
  pending = false,
  size = 'giant',
  color,
  accessibilityLabel = text,
  style,
  ...rest
}: ProgressButtonProps) {
  const { appearance = 'filled', status, disabled } = rest;
  const isOnColour =
    appearance === 'filled' ? !disabled && status !== 'basic' && status !== 'control' : status === 'control';
  const themeColor = useTheme()[isOnColour ? 'text-control-color' : 'text-primary-color'];
  return (
    <View style={style}>
      <Button {...rest} size={size} aria-label={accessibilityLabel} aria-busy={pending}>
        {pending ? '' : text}
      </Button>
      {pending && <Spinner color={color ?? themeColor} style={[StyleSheet.absoluteFill, styles.spinner]} />}
    </View>
  );
}

const styles = StyleSheet.create({ spinner: { pointerEvents: 'none' } });
