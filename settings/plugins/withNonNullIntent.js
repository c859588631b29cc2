const { withMainActivity } = require('expo/config-plugins');

/**
 * Batch's plugin overrides `onNewIntent` with a nullable intent, which Kotlin rejects. List this one
 * before it: it then runs last.
 */
module.exports = function withNonNullIntent(config) {
  return withMainActivity(config, activity => {
    const { modResults } = activity;
    modResults.contents = modResults.contents.replace('(intent: Intent?)', '(intent: Intent)');
    return activity;
  });
};
