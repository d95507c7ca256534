const { withAppBuildGradle } = require('expo/config-plugins');

const edit = require('./edit.cjs');

/**
 * Gradle bundles again only when a script has changed. A release build would keep an old server address from the
 * environment, and old pictures.
 */
module.exports = function withFreshBundle(config) {
  const afterPlugin = /(apply plugin: "com\.facebook\.react"\n)(?:tasks\.withType.*\n)?/;
  const alwaysBundle =
    'tasks.withType(com.facebook.react.tasks.BundleHermesCTask).configureEach { outputs.upToDateWhen { false } }';
  return withAppBuildGradle(config, edit(afterPlugin, `$1${alwaysBundle}\n`));
};
