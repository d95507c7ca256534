import type { ReactNode } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Label } from '../dialogs/Label';
import { darkroom } from '../dialogs/look';
import { ModalLayer } from '../dialogs/ModalLayer';
import { useEntrance } from '../dialogs/useEntrance';

interface Props {
  title: string;
  controls: ReactNode;
  onCancel(): void;
  onShow?(): void;
  children: ReactNode;
}

/** The full-screen layout of the cropper and the camera: a title, the picture and a row of controls. */
export function Darkroom({ title, controls, onCancel, onShow, children }: Props) {
  const insets = useSafeAreaInsets();
  const opacity = useEntrance();
  return (
    <ModalLayer label={title} onEscape={onCancel} onShow={onShow}>
      <Animated.View
        style={[styles.screen, { opacity, paddingTop: insets.top, paddingBottom: insets.bottom }]}
      >
        <Label bold size={16} role="heading" color={darkroom.text} style={styles.title}>
          {title}
        </Label>
        <View style={styles.stage}>{children}</View>
        <View style={styles.controls}>{controls}</View>
      </Animated.View>
    </ModalLayer>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: darkroom.background, userSelect: 'none' },
  title: { padding: 16, textAlign: 'center' },
  stage: { flex: 1 },
  controls: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-evenly',
    gap: 8,
    padding: 16,
  },
});
