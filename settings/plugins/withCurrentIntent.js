const { withMainActivity } = require('expo/config-plugins');
const insertBefore = require('./insertBefore');

const INTENT = 'android.content.Intent';
const RESET = `    // The intent that once started a restored activity has been handled.
    val isFromRecents = intent.flags and ${INTENT}.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY != 0
    if (savedInstanceState != null || isFromRecents) intent = ${INTENT}(${INTENT}.ACTION_MAIN)
`;
const ON_NEW_INTENT = `  override fun onNewIntent(intent: ${INTENT}) {
    // React Native drops a link that arrives before its context is ready, and reads it here later.
    setIntent(intent)
`;
const BATCH_ON_NEW_INTENT = '  override fun onNewIntent(intent: Intent?) {\n';

/**
 * Android ends an app that is left alone, but keeps its activity and the intent that started it. A
 * tapped link must open its own page, and a return to the app no link at all.
 *
 * Batch's plugin adds the same method, with a nullable intent, which Kotlin rejects. List this one
 * before it: it then runs last.
 */
module.exports = function withCurrentIntent(config) {
  return withMainActivity(config, activity => {
    const { modResults } = activity;
    const contents = insertBefore(modResults.contents, '    super.onCreate(null)', RESET).replace(
      BATCH_ON_NEW_INTENT,
      ON_NEW_INTENT,
    );
    const method = `${ON_NEW_INTENT}    super.onNewIntent(intent)\n  }\n\n`;
    modResults.contents = contents.includes(ON_NEW_INTENT)
      ? contents
      : insertBefore(contents, '  override fun onCreate(', method);
    return activity;
  });
};
