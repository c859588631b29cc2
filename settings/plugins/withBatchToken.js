const { withMainActivity } = require('expo/config-plugins');
const insertBefore = require('./insertBefore');

const ON_PAUSE = `  override fun onPause() {
    com.batch.android.Batch.Push.refreshRegistration()
    super.onPause()
  }

`;

/**
 * Batch reads the Firebase token once per process, but a sign-out replaces it. This hands over the
 * current one whenever the user leaves the app; Batch sends it only if it has changed.
 */
module.exports = function withBatchToken(config) {
  return withMainActivity(config, activity => {
    const { modResults } = activity;
    modResults.contents = insertBefore(modResults.contents, '  override fun onCreate(', ON_PAUSE);
    return activity;
  });
};
