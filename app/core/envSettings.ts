import { appInfo } from '../platform/device/appInfo';

/** Settings that are fixed at build time. The operator's keys and ids come from environment variables. */
export const envSettings = {
  showUpdateDialog: process.env.EXPO_PUBLIC_SHOW_UPDATE_DIALOG === 'true',
  blurFaces: process.env.EXPO_PUBLIC_BLUR_FACES === 'true',
  appLovinSdkKey: process.env.EXPO_PUBLIC_ADS_SDK_KEY ?? '',
  recommendationFeedUnitID:
    appInfo.system === 'android'
      ? (process.env.EXPO_PUBLIC_FEED_AD_UNIT_ANDROID ?? 'local-feed-android')
      : (process.env.EXPO_PUBLIC_FEED_AD_UNIT_IOS ?? 'local-feed-ios'),
};
