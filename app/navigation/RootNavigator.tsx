import {
  DarkTheme,
  DefaultTheme,
  NavigationContainer,
  useNavigationContainerRef,
} from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { use, useEffect, useMemo, useState } from 'react';

import { logCurrentScreen } from '../core/analytics';
import { logError } from '../core/errors/logError';
import { RootNavigatorNodes as Root, SquadNavigatorNodes as Squad } from '../core/navigation/routes';
import { ThemeContext, useTheme } from '../core/theme/ThemeContext';
import { appInfo } from '../platform/device/appInfo';
import { passBackButtonTo } from '../platform/device/backButton';
import { statusBarTheme } from '../ui';
import { toast } from '../ui/toasts/toast';
import { ApplicationLoader } from './ApplicationLoader';
import { DomainNavigator } from './DomainNavigator';
import { EditorNavigator } from './EditorNavigator';
import { intoTabs } from './intoTabs';
import { PlayerListNavigator } from './PlayerListNavigator';
import { screenLogger } from './screenLogger';
import { ScreenStack } from './ScreenStack';
import { signedInStack, signedOutStack, tabStacks } from './stacks';
import { useRestoreScreens } from './useRestoreScreens';

const navigators = {
  [Root.Domain]: DomainNavigator,
  [Root.Editor]: EditorNavigator,
  [Squad.PlayersList]: PlayerListNavigator,
};

interface Props {
  hideLoader: boolean;
  signedIn: boolean;
}

export const RootNavigator = observer(function RootNavigator({ hideLoader, signedIn }: Props) {
  const container = useNavigationContainerRef();
  const [logScreen] = useState(() => screenLogger(logCurrentScreen));
  const saveScreens = useRestoreScreens(container, signedIn);
  function onRouteChange() {
    const screen = container.getCurrentRoute()?.name;
    logScreen(screen);
    toast.screenChanged(screen);
    saveScreens();
  }
  const theme = useNavigationTheme();
  useEffect(
    () =>
      passBackButtonTo(() => {
        const canGoBack = container.isReady() && container.canGoBack();
        if (canGoBack) container.goBack();
        return canGoBack;
      }),
    [container],
  );
  if (!hideLoader) return <ApplicationLoader />;

  return (
    <NavigationContainer
      ref={container}
      theme={theme}
      documentTitle={{ formatter: (options) => options?.title || 'Kovira' }}
      onReady={onRouteChange}
      onStateChange={onRouteChange}
      onUnhandledAction={(action) => {
        const redirected = intoTabs(action, container.getRootState(), tabStacks);
        if (redirected) container.dispatch(redirected);
        else if (action.type === 'NAVIGATE')
          logError('Unknown screen', new Error((action.payload as { name: string }).name));
      }}
    >
      <ScreenStack
        routes={signedIn ? signedInStack : signedOutStack}
        groupKey={signedIn ? 'signedIn' : 'signedOut'}
        options={{
          headerShown: false,
          // On iOS, the outermost stack controls the status bar, and React Native's StatusBar has no effect.
          ...(appInfo.system === 'ios' && { statusBarStyle: statusBarTheme() === 'dark' ? 'light' : 'dark' }),
        }}
        navigators={navigators}
      />
    </NavigationContainer>
  );
});

function useNavigationTheme() {
  const base = use(ThemeContext).currentTheme === 'dark' ? DarkTheme : DefaultTheme;
  const background = useTheme()['background-basic-color-1'];
  return useMemo(() => ({ ...base, colors: { ...base.colors, background } }), [base, background]);
}
