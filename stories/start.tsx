import 'react-native-gesture-handler';

import { registerRootComponent } from 'expo';

import { nativeShell } from '../app/platform/launch/nativeShell';
import { Gallery } from './Gallery';

registerRootComponent(Gallery);
nativeShell.hideSplash();
