const { withAppBuildGradle } = require('expo/config-plugins');

const edit = require('./edit.cjs');

/**
 * Bundles the scripts in each build. Gradle does it only when a script has changed, so a release build could
 * contain an old server URL from the environment, and old pictures.
 */
module.exports = function withFreshBundle(config) {
  const afterPlugin = /(apply plugin: "com\.facebook\.react"\n)(?:tasks\.withType.*\n)?/;
  const alwaysBundle =
    'tasks.withType(com.facebook.react.tasks.BundleHermesCTask).configureEach { outputs.upToDateWhen { false } }';
  return withAppBuildGradle(config, edit(afterPlugin, `$1${alwaysBundle}\n`));
};
