// These two come first, in this order: titles and style sheets are made while the other modules load.
import 'react-native-gesture-handler';

import './i18n/tr';

import { LogBox } from 'react-native';
import { enableFreeze } from 'react-native-screens';

import { AuthService } from './accounts/AuthService';
import { ApiClient } from './api/ApiClient';
import { setRootStore } from './core/rootStore';
import { showNotification } from './messaging/showNotification';
import { RootApp } from './navigation/RootApp';
import { crashReporting } from './platform/tracking/crashReporting';
import { push } from './platform/backend/push';
import { nativeShell } from './platform/launch/nativeShell';
import { badge } from './platform/notifications/badge';
import { letWheelScrollRows } from './platform/scrolling/letWheelScrollRows';
import { RootStore } from './RootStore';

setRootStore(new RootStore());
ApiClient.setUp({ refreshToken: () => AuthService.getInstance().refreshToken(), showNotification });
enableFreeze(true);
crashReporting.start({ tracesSampleRate: 0.1 });
LogBox.ignoreLogs([
  'Require cycle:',
  'Overriding previous layout animation',
  'Sending `onAnimatedValueUpdate` with no listeners registered',
  'ViewPropTypes will be removed',
  'EventEmitter.removeListener',
  "FlashList's rendered size is not usable",
]);
letWheelScrollRows();

export const App = crashReporting.wrap(RootApp, nativeShell.hideSplash);

// The system shows a background push by itself: showing it here too would make it appear twice.
push.setBackgroundHandler(() => badge.increment());
nativeShell.register('Brelmox', App);
