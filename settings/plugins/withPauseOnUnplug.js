const { withMainApplication } = require('expo/config-plugins');
const insertBefore = require('./insertBefore');

const RECEIVER = `    // Pauses a video when its headphones go away, as the player doesn't.
    registerReceiver(
      object : android.content.BroadcastReceiver() {
        override fun onReceive(context: android.content.Context, intent: android.content.Intent) {
          val audio = context.getSystemService(android.media.AudioManager::class.java)
          val pause = android.view.KeyEvent.KEYCODE_MEDIA_PAUSE
          audio.dispatchMediaKeyEvent(android.view.KeyEvent(android.view.KeyEvent.ACTION_DOWN, pause))
          audio.dispatchMediaKeyEvent(android.view.KeyEvent(android.view.KeyEvent.ACTION_UP, pause))
        }
      },
      android.content.IntentFilter(android.media.AudioManager.ACTION_AUDIO_BECOMING_NOISY)
    )
`;

/**
 * Android moves the sound to the phone's speaker when headphones are unplugged. Like an iPhone, the
 * app then pauses: the key reaches whatever has played last.
 */
module.exports = function withPauseOnUnplug(config) {
  return withMainApplication(config, application => {
    const { modResults } = application;
    const start = '    ApplicationLifecycleDispatcher.onApplicationCreate(this)';
    modResults.contents = insertBefore(modResults.contents, start, RECEIVER);
    return application;
  });
};
