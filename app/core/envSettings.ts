import { appInfo } from '../platform/device/appInfo';

/** Fixed when the app is built. The keys and ids belong to the operator and come from the build's environment. */
export const envSettings = {
  showUpdateDialog: process.env.EXPO_PUBLIC_SHOW_UPDATE_DIALOG === 'true',
  blurFaces: process.env.EXPO_PUBLIC_BLUR_FACES === 'true',
  appLovinSdkKey: process.env.EXPO_PUBLIC_ADS_SDK_KEY ?? '',
  recommendationFeedUnitID:
    appInfo.system === 'android'
      ? (process.env.EXPO_PUBLIC_FEED_AD_UNIT_ANDROID ?? 'local-feed-android')
      : (process.env.EXPO_PUBLIC_FEED_AD_UNIT_IOS ?? 'local-feed-ios'),
};
