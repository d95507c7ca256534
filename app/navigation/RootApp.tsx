import { ApolloProvider } from '@apollo/client/react';
import { observer } from 'mobx-react-lite';
import { useEffect, useMemo, useState } from 'react';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import { ApiClient } from '../api/ApiClient';
import { FlashMessageHost } from '../core/errors/FlashMessageHost';
import { PlatformHost } from '../core/theme/PlatformHost';
import { rootStore } from '../core/rootStore';
import { AppliedTheme } from '../core/theme/AppliedTheme';
import { ThemeContext, type ThemeContextType } from '../core/theme/ThemeContext';
import { resolvedThemes } from '../core/theme/themes';
import { ManagedKeyboard } from '../feed/ManagedKeyboard';
import { OverDialogsContext } from '../platform/dialogs/ModalLayer';
import { KeyboardRoot } from '../platform/keyboard/aboveKeyboard';
import { rootTouches } from '../platform/taps/taps';
import { TourProvider } from '../tours/TourProvider';
import { DynamicStatusBar, PickerHost, ToastHost } from '../ui';
import { RootNavigator } from './RootNavigator';

const messages = <FlashMessageHost />;

export const RootApp = observer(function RootApp() {
  const themeContext = useAppliedTheme();
  const { currentTheme } = themeContext;
  const { hideLoader, registrationCompleted } = rootStore.auth;
  const background = { flex: 1, backgroundColor: resolvedThemes[currentTheme]['background-basic-color-1'] };

  return (
    <ThemeContext value={themeContext}>
      <SafeAreaProvider style={background}>
        <GestureHandlerRootView style={background} {...rootTouches}>
          <KeyboardRoot>
            <OverDialogsContext value={messages}>
              <DynamicStatusBar currentTheme={currentTheme} />
              <ApolloProvider client={ApiClient.getInstance()}>
                <TourProvider>
                  <RootNavigator hideLoader={hideLoader} signedIn={registrationCompleted} />
                </TourProvider>
                <ToastHost />
              </ApolloProvider>
              {/* From here on, components can't use the hooks of Apollo and the navigator. */}
              <ManagedKeyboard />
              <PickerHost />
              <PlatformHost />
              {messages}
            </OverDialogsContext>
          </KeyboardRoot>
        </GestureHandlerRootView>
      </SafeAreaProvider>
    </ThemeContext>
  );
});

function useAppliedTheme(): ThemeContextType {
  const [applied] = useState(() => new AppliedTheme());

  useEffect(() => {
    void applied.restore();
    return () => applied.stopFollowing();
  }, [applied]);

  const { name: currentTheme, followsDevice } = applied;
  return useMemo(
    () => ({ currentTheme, followsDevice, toggleTheme: (choice) => void applied.choose(choice) }),
    [applied, currentTheme, followsDevice],
  );
}
