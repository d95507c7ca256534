const { withAndroidManifest } = require('expo/config-plugins');

const property = {
  $: {
    'android:name': 'android.window.PROPERTY_COMPAT_ALLOW_RESTRICTED_RESIZABILITY',
    'android:value': 'true',
  },
};

/** From Android 16 on, tablets would else turn the app on its side, where a post doesn't fit. */
module.exports = function withPortrait(config) {
  return withAndroidManifest(config, (android) => {
    android.modResults.manifest.application[0].property = [property];
    return android;
  });
};
