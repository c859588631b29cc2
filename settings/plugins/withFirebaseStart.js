const { readFileSync, writeFileSync } = require('node:fs');
const { IOSConfig, withDangerousMod } = require('expo/config-plugins');
const insertBefore = require('./insertBefore');

/**
 * Starts Firebase on iOS. The vendor's plugin looks for the call that starts React Native, which is
 * no longer in the AppDelegate. List this one after it: it then runs first, and the vendor's finds
 * its line in place.
 */
module.exports = function withFirebaseStart(config) {
  return withDangerousMod(config, [
    'ios',
    mod => {
      const { path } = IOSConfig.Paths.getAppDelegate(mod.modRequest.projectRoot);
      const contents = readFileSync(path, 'utf8');
      const start = '    let delegate = ReactNativeDelegate()';
      writeFileSync(path, insertBefore(contents, start, '    FirebaseApp.configure()\n'));
      return mod;
    },
  ]);
};
