const { withMainActivity } = require('expo/config-plugins');
const insertBefore = require('./insertBefore');

const FIELD = `  /** Set if JavaScript runs already: for a push message, a widget or an earlier activity. */
  private var earlierContext: com.facebook.react.bridge.ReactContext? = null

`;
const ON_RESUME = `  override fun onResume() {
    super.onResume()
    val modules = earlierContext?.nativeModules ?: return
    earlierContext = null
    for (proxy in modules.filterIsInstance<expo.modules.adapters.react.NativeModulesProxy>()) {
      val appContext = proxy.kotlinInteropModuleRegistry.appContext
      expo.modules.video.managers.VideoManager.onModuleCreated(appContext)
    }
  }

`;

/**
 * expo-video opens picture in picture on the activity that there was when JavaScript started. If
 * that was none or has ended since, this one has to take its place.
 */
module.exports = function withVideoActivity(config) {
  return withMainActivity(config, activity => {
    const { modResults } = activity;
    const methods = insertBefore(
      modResults.contents,
      '  override fun onCreate(',
      FIELD + ON_RESUME,
    );
    const note = '    earlierContext = reactHost?.currentReactContext\n';
    modResults.contents = insertBefore(methods, '    super.onCreate(null)', note);
    return activity;
  });
};
