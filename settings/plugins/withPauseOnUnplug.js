const { withMainApplication } = require('expo/config-plugins');
const insertBefore = require('./insertBefore');

const RECEIVER = `    registerReceiver(
      object : android.content.BroadcastReceiver() {
        override fun onReceive(context: android.content.Context, intent: android.content.Intent) {
          reactHost.currentReactContext?.emitDeviceEvent("headphonesUnplugged")
        }
      },
      android.content.IntentFilter(android.media.AudioManager.ACTION_AUDIO_BECOMING_NOISY)
    )
`;

/**
 * Android moves the sound to the phone's speaker when headphones are unplugged, and expo-video plays
 * on. The app's own player listens for this event and pauses.
 */
module.exports = function withPauseOnUnplug(config) {
  return withMainApplication(config, application => {
    const { modResults } = application;
    const start = '    ApplicationLifecycleDispatcher.onApplicationCreate(this)';
    modResults.contents = insertBefore(modResults.contents, start, RECEIVER);
    return application;
  });
};
