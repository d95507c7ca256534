const { withMainActivity } = require('expo/config-plugins');

const edit = require('./edit.cjs');

const Intent = 'android.content.Intent';

/**
 * Opens the right deep link after Android has ended the app in the background. At the next start Android
 * passes the old link again. A new link follows as a new intent, which React Native ignores during the start.
 */
module.exports = function withFreshLinks(config) {
  const atStart =
    /(class MainActivity .*\n)(?:.* onNewIntent.*\n)?(.* onCreate.*\n)(?:.*intent\.data = null\n)?/;
  return withMainActivity(
    config,
    edit(
      atStart,
      `$1  override fun onNewIntent(intent: ${Intent}) = super.onNewIntent(intent).also { setIntent(intent) }
$2    if (savedInstanceState != null || intent.flags and ${Intent}.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY != 0) intent.data = null
`,
    ),
  );
};
