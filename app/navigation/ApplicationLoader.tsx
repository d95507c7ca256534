import { observer } from 'mobx-react-lite';
import { useEffect, useEffectEvent, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';

import { AuthService } from '../accounts/AuthService';
import splashLogo from '../assets/images/splash_logo3.png';
import { AuthNavigatorNodes, FeedNavigatorNodes } from '../core/navigation/routes';
import { rootStore } from '../core/rootStore';
import { useAppFonts } from '../core/theme/fonts';
import { resolvedThemes } from '../core/theme/themes';
import { appInfo } from '../platform/device/appInfo';
import { nativeShell } from '../platform/launch/nativeShell';
import { preloadScreen } from './FeatureScreen';

/** Shows the splash screen until the automatic sign-in has ended. */
export const ApplicationLoader = observer(function ApplicationLoader() {
  const fontsLoaded = useAppFonts();
  const { loaded, registrationCompleted } = rootStore.auth;
  useEffect(() => void AuthService.getInstance().autoLogin(), []);
  useEffect(() => {
    if (!loaded) return;
    preloadScreen(FeedNavigatorNodes.Feed);
    // Also for signed-in users: after a sign-out, this screen must open at once, even offline.
    preloadScreen(AuthNavigatorNodes.Onboarding);
  }, [loaded]);

  return (
    // The auth screens are dark in both themes. Fading to them over a light background would flash.
    <View style={[styles.background, !registrationCompleted && styles.dark]}>
      <ApplicationLoaderComponent
        isLoaded={loaded && fontsLoaded}
        animationCompleted={() => rootStore.auth.setHideLoader(true)}
      />
    </View>
  );
});

interface Props {
  isLoaded: boolean;
  animationCompleted(): void;
}

function ApplicationLoaderComponent({ isLoaded, animationCompleted }: Props) {
  const [progress] = useState(() => new Animated.Value(0));
  const onEnd = useEffectEvent(animationCompleted);

  useEffect(() => {
    if (!isLoaded) return;
    nativeShell.hideSplash();
    Animated.timing(progress, {
      toValue: 1,
      duration: 700,
      easing: Easing.in(Easing.exp),
      useNativeDriver: appInfo.system !== 'web',
    }).start(() => onEnd());
  }, [isLoaded, progress]);

  const between = (from: number, to: number) =>
    progress.interpolate({ inputRange: [0, 1], outputRange: [from, to] });
  const scale = between(1, appInfo.system === 'android' ? 1.5 : 3);
  return (
    <Animated.View testID="loader" style={[styles.layer, styles.dark, { opacity: between(1, 0) }]}>
      <Animated.Image source={splashLogo} style={[styles.logo, { transform: [{ scale }] }]} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  background: { flex: 1 },
  layer: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  dark: { backgroundColor: resolvedThemes.dark['background-basic-color-1'] },
  // The same width as in the native splash screen (app.json). Otherwise the logo would jump.
  logo: { width: 130, height: 130 },
});
