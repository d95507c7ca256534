const { withAppDelegate, withMainActivity } = require('expo/config-plugins');

const rename = (pattern, name) => (config) => {
  const { contents, path } = config.modResults;
  if (!pattern.test(contents)) throw new Error(`No main component name found in ${path}`);
  config.modResults.contents = contents.replace(pattern, `$1"${name}"`);
  return config;
};

/** Generated native projects start the component "main"; ours has another name, and the app would stop at start. */
module.exports = function withMainComponent(config, { name }) {
  const android = withMainActivity(config, rename(/(getMainComponentName\(\): String = )"\w+"/, name));
  return withAppDelegate(android, rename(/(withModuleName: )"\w+"/, name));
};
