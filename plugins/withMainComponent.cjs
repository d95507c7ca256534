const { withAppDelegate, withMainActivity } = require('expo/config-plugins');

const edit = require('./edit.cjs');

/** Sets the name of the root component. Generated native projects start "main", which doesn't exist here. */
module.exports = function withMainComponent(config, { name }) {
  const android = edit(/(getMainComponentName\(\): String = )"\w+"/, `$1"${name}"`);
  const ios = edit(
    /(class AppDelegate: .*ExpoReactNativeFactoryProvider \{\n)(?: {2}var reactNativeFactoryModuleName.*\n)?/,
    `$1  var reactNativeFactoryModuleName: String { "${name}" }\n`,
  );
  return withAppDelegate(withMainActivity(config, android), ios);
};
