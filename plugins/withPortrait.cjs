const { withAndroidManifest } = require('expo/config-plugins');

const property = {
  $: {
    'android:name': 'android.window.PROPERTY_COMPAT_ALLOW_RESTRICTED_RESIZABILITY',
    'android:value': 'true',
  },
};

/**
 * Keeps the app in portrait on tablets. Since Android 16 they rotate it, but posts don't fit in landscape.
 */
module.exports = function withPortrait(config) {
  return withAndroidManifest(config, (android) => {
    android.modResults.manifest.application[0].property = [property];
    return android;
  });
};
