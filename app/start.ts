// Keep these two first, in this order: the other modules create titles and style sheets while they load.
import 'react-native-gesture-handler';

import './i18n/tr';

import { LogBox } from 'react-native';
import { enableFreeze } from 'react-native-screens';

import { AuthService } from './accounts/AuthService';
import { ApiClient } from './api/ApiClient';
import { setRootStore } from './core/rootStore';
import { checkForUpdate } from './core/updates';
import { receivePushes } from './messaging/push/receivePushes';
import { RootApp } from './navigation/RootApp';
import { updateService } from './platform/launch/updateService';
import { crashReporting } from './platform/tracking/crashReporting';
import { nativeShell } from './platform/launch/nativeShell';
import { letWheelScrollRows } from './platform/desktop/letWheelScrollRows';
import { RootStore } from './RootStore';

setRootStore(new RootStore());
ApiClient.setUp({ refreshToken: () => AuthService.getInstance().refreshToken() });
receivePushes();
updateService.onMissingCode(checkForUpdate);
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
// The native projects start the component with this name (app.json).
nativeShell.register('Brelmox', App);
