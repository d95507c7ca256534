import type { ComponentRef, Ref } from 'react';
import { Pressable, StyleSheet, type View } from 'react-native';

import { Label } from './Label';
import { darkroom, useLook } from './look';

export type Focusable = ComponentRef<typeof View>;
export type ButtonTone = 'accent' | 'quiet' | 'danger' | 'plain' | 'darkroom';

interface Props {
  text: string;
  tone: ButtonTone;
  /** Buttons in a row have equal widths. */
  inRow?: boolean;
  onPress(): void;
  ref?: Ref<Focusable>;
}

export function DialogButton({ text, tone, inRow, onPress, ref }: Props) {
  const look = useLook();
  const [backgroundColor, color] = {
    accent: [look.accent, look.onFill],
    quiet: [look.control, look.text],
    danger: [look.danger, look.onFill],
    plain: ['transparent', look.hint],
    darkroom: [darkroom.control, darkroom.text],
  }[tone];
  return (
    <Pressable
      ref={ref}
      role="button"
      onPress={onPress}
      style={({ pressed }) => [
        styles.button,
        inRow && styles.even,
        { backgroundColor, opacity: pressed ? 0.7 : 1 },
      ]}
    >
      <Label bold color={color} style={styles.text}>
        {text}
      </Label>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: { minHeight: 48, justifyContent: 'center', padding: 12, borderRadius: 12 },
  even: { flex: 1 },
  text: { textAlign: 'center' },
});
