const { withAndroidManifest } = require('expo/config-plugins');

/** Names other apps in the manifest. Android reports all others as not installed. */
module.exports = function withVisibleApps(config, { packages }) {
  return withAndroidManifest(config, (android) => {
    const { manifest } = android.modResults;
    const [queries = {}, ...rest] = manifest.queries ?? [];
    const names = new Set([...(queries.package ?? []).map((entry) => entry.$['android:name']), ...packages]);
    manifest.queries = [
      { ...queries, package: [...names].map((name) => ({ $: { 'android:name': name } })) },
      ...rest,
    ];
    return android;
  });
};
