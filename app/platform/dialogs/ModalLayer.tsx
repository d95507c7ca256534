import { BottomTabBarHeightContext } from '@react-navigation/bottom-tabs';
import { createContext, type ReactNode, use, useEffect, useEffectEvent, useLayoutEffect } from 'react';
import { Modal, Platform, StyleSheet, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { FullWindowOverlay } from 'react-native-screens';

import { takeBackButton } from '../device/backButton';
import { useEscapeKey } from '../keyboard/useEscapeKey';
import { useDropSecondTap } from '../taps/useDropSecondTap';
import { returnFocus } from '../views/focus';
import { useUiPriority } from './uiPriority';

interface Props {
  label: string | undefined;
  /** Escape or Back in the browser, the back button on Android, the escape gesture of the screen reader on iOS. */
  onEscape(): void;
  onShow?(): void;
  children: ReactNode;
}

/** What is seen over every dialog. Android gives each a window above the root's, and so that is drawn in it too. */
export const OverDialogsContext = createContext<ReactNode>(null);

/** Covers the app and keeps the focus inside until it closes. */
export function ModalLayer({ label, onEscape, onShow, children }: Props) {
  const onBack = useEffectEvent(onEscape);
  useLayoutEffect(() => takeBackButton(() => onBack()), []);
  useEscapeKey(onEscape);
  useDropSecondTap();
  useEffect(() => returnFocus, []);
  useUiPriority('dialog', true, onEscape);
  const overDialogs = use(OverDialogsContext);

  // It has the whole window, also where the screen below ends at a tab bar.
  const content = <BottomTabBarHeightContext value={0}>{children}</BottomTabBarHeightContext>;
  // iOS refuses a modal of the root while a modal screen, such as the editor, is open.
  if (Platform.OS === 'ios') {
    return (
      <FullWindowOverlay>
        <View aria-modal style={StyleSheet.absoluteFill} onAccessibilityEscape={onEscape} onLayout={onShow}>
          {content}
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
      {/* Android's gestures don't reach into another window. */}
      <GestureHandlerRootView style={{ flex: 1 }}>
        {content}
        {Platform.OS === 'android' && overDialogs}
      </GestureHandlerRootView>
    </Modal>
  );
}
