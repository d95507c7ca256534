import { type ReactNode, useEffect, useEffectEvent, useLayoutEffect } from 'react';
import { Modal, Platform, StyleSheet, View } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';

import { takeBackButton } from '../device/backButton';
import { useEscapeKey } from '../keyboard/useEscapeKey';
import { useDropSecondTap } from '../taps/useDropSecondTap';
import { returnFocus } from '../views/focus';
import { useRightOfWay } from './rightOfWay';

interface Props {
  label: string | undefined;
  /** Escape or Back in the browser, the back button on Android, the escape gesture of the screen reader on iOS. */
  onEscape(): void;
  onShow?(): void;
  children: ReactNode;
}

/** Covers the app and keeps the focus inside until it closes. */
export function ModalLayer({ label, onEscape, onShow, children }: Props) {
  const onBack = useEffectEvent(onEscape);
  useLayoutEffect(() => takeBackButton(() => onBack()), []);
  useEscapeKey(onEscape);
  useDropSecondTap();
  useEffect(() => returnFocus, []);
  useRightOfWay('dialog', true, onEscape);

  // iOS refuses a modal of the root while a modal screen, such as the editor, is open.
  if (Platform.OS === 'ios') {
    return (
      <FullWindowOverlay>
        <View aria-modal style={StyleSheet.absoluteFill} onAccessibilityEscape={onEscape} onLayout={onShow}>
          {children}
        </View>
      </FullWindowOverlay>
    );
  }
  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      aria-label={label}
      // In the browser it would come late: a key pressed at once went to the layer below, or was lost.
      onRequestClose={Platform.OS === 'android' ? onEscape : undefined}
      onShow={onShow}
    >
      {children}
    </Modal>
  );
}
