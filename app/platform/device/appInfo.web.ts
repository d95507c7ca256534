import config from '../../../app.json';
import type { AppInfo } from './appInfo';

export const appInfo: AppInfo = {
  version: config.expo.version,
  buildNumber: config.expo.ios.buildNumber,
  system: 'web',
};
