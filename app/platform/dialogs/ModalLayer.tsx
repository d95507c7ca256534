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
  /**
   * Called for Escape and Back in the browser, the back button on Android, and VoiceOver's escape gesture.
   */
  onEscape(): void;
  onShow?(): void;
  children: ReactNode;
}

/**
 * Views that lie over every dialog, such as toasts. On Android each dialog has a window above the root's, so
 * these views are rendered inside the dialog too.
 */
export const OverDialogsContext = createContext<ReactNode>(null);

/** Covers the app and traps the focus until it closes. */
export function ModalLayer({ label, onEscape, onShow, children }: Props) {
  const onBack = useEffectEvent(onEscape);
  useLayoutEffect(() => takeBackButton(() => onBack()), []);
  useEscapeKey(onEscape);
  useDropSecondTap();
  useEffect(() => returnFocus, []);
  useUiPriority('dialog', true, onEscape);
  const overDialogs = use(OverDialogsContext);

  // The dialog covers the tab bar, so its content needs no space for one.
  const content = <BottomTabBarHeightContext value={0}>{children}</BottomTabBarHeightContext>;
  // iOS can't open a `Modal` from the root view while a modal screen, such as the editor, is open.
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
      // In the browser this works too late: a key pressed at once would go to the layer below, or get lost.
      onRequestClose={Platform.OS === 'android' ? onEscape : undefined}
      onShow={onShow}
    >
      {/* On Android each window needs its own root for gestures. */}
      <GestureHandlerRootView style={{ flex: 1 }}>
        {content}
        {Platform.OS === 'android' && overDialogs}
      </GestureHandlerRootView>
    </Modal>
  );
}
