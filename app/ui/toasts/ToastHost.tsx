import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import Animated, { type CSSAnimationProperties } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { SharePostReminder } from './SharePostReminder';
import { type Toast, toast } from './toast';

export const toastConfig = {
  sharePost: (props: Toast['props']) => <SharePostReminder {...props} />,
};

const aboveTabBar = 68;

const rise: CSSAnimationProperties = {
  animationName: { from: { opacity: 0, transform: [{ translateY: 24 }] } },
  animationDuration: 240,
  animationTimingFunction: 'ease-out',
};

export const ToastHost = observer(function ToastHost() {
  const { bottom } = useSafeAreaInsets();
  const shown = toast.current();
  if (!shown) return null;
  return (
    <View style={[styles.place, { bottom: bottom + aboveTabBar }]}>
      <Animated.View role="alert" style={rise}>
        {toastConfig[shown.type](shown.props)}
      </Animated.View>
    </View>
  );
});

const styles = StyleSheet.create({
  place: { position: 'absolute', left: 0, right: 0, alignItems: 'center', pointerEvents: 'box-none' },
});
