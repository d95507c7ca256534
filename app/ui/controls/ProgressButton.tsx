import { ActivityIndicator, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { Button, type ButtonProps } from './Button';

export interface ProgressButtonProps extends Pick<
  ButtonProps,
  'disabled' | 'onPress' | 'size' | 'appearance' | 'status' | 'textStyle' | 'accessibilityLabel'
> {
  text: string;
  /** Shows a spinner in place of the text. The button still takes taps unless it is `disabled` too. */
  pending?: boolean;
  color?: string;
  style?: StyleProp<ViewStyle>;
}

export function ProgressButton({
  text,
  pending = false,
  size = 'giant',
  color = 'white',
  accessibilityLabel = text,
  style,
  ...rest
}: ProgressButtonProps) {
  return (
    <View style={style}>
      <Button {...rest} size={size} aria-label={accessibilityLabel} aria-busy={pending}>
        {pending ? '' : text}
      </Button>
      {pending && <ActivityIndicator color={color} style={[StyleSheet.absoluteFill, styles.spinner]} />}
    </View>
  );
}

const styles = StyleSheet.create({ spinner: { pointerEvents: 'none' } });
