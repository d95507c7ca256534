import { observer } from 'mobx-react-lite';
import { useState, useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';
import type { CSSAnimationProperties } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { uiPriority } from '../../platform/dialogs/uiPriority';
import { MovingView } from '../MovingView';
import { SharePostReminder } from './SharePostReminder';
import { type Toast, toast } from './toast';

const toastConfig = {
  sharePost: (props: Toast['props']) => <SharePostReminder {...props} />,
};

const ABOVE_TAB_BAR = 68;

const rise: CSSAnimationProperties = {
  animationName: { from: { opacity: 0, transform: [{ translateY: 24 }] } },
  animationDuration: 240,
  animationTimingFunction: 'ease-out',
};

export const ToastHost = observer(function ToastHost() {
  const { bottom } = useSafeAreaInsets();
  const shown = toast.current();
  const screen = toast.screenInFront();
  const [begun, setBegun] = useState<{ toast: Toast; on: typeof screen }>();
  const isFree = useSyncExternalStore(uiPriority.subscribe, () => uiPriority.isFree('toast'));
  if (!shown || !isFree) return null;
  if (begun?.toast !== shown) setBegun({ toast: shown, on: screen });
  else if (begun.on !== screen) return null;
  return (
    <View style={[styles.place, { bottom: bottom + ABOVE_TAB_BAR }]}>
      <MovingView role="alert" motion={rise}>
        {toastConfig[shown.type](shown.props)}
      </MovingView>
    </View>
  );
});

const styles = StyleSheet.create({
  place: { position: 'absolute', left: 0, right: 0, alignItems: 'center', pointerEvents: 'box-none' },
});
