import type { ComponentProps } from 'react';
import { Pressable, type StyleProp, type ViewStyle } from 'react-native';

export interface TouchableProps extends Omit<ComponentProps<typeof Pressable>, 'style'> {
  style?: StyleProp<ViewStyle>;
  activeOpacity?: number;
}

/** Anything that can be tapped: a button to screen readers, dimmed while the finger is down. */
export function Touchable({ style, activeOpacity = 0.6, ...rest }: TouchableProps) {
  return (
    <Pressable
      role="button"
      {...rest}
      style={({ pressed }) => [style, pressed && { opacity: activeOpacity }]}
    />
  );
}
