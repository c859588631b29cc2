const { withAppDelegate } = require('expo/config-plugins');
const insertBefore = require('./insertBefore');

const SAVE =
  'UserDefaults.standard.set(UIAccessibility.isSwitchControlRunning, forKey: "isSwitchControlOn")';

const OBSERVER = `    ${SAVE}
    NotificationCenter.default.addObserver(
      forName: UIAccessibility.switchControlStatusDidChangeNotification, object: nil, queue: .main
    ) { _ in
      MainActor.assumeIsolated {
        ${SAVE}
      }
    }

`;

/** Tells `platform/assistance` about Switch Control, which React Native doesn't report. */
module.exports = function withSwitchControl(config) {
  return withAppDelegate(config, delegate => {
    const { modResults } = delegate;
    const start = '    let delegate = ReactNativeDelegate()';
    modResults.contents = insertBefore(modResults.contents, start, OBSERVER);
    return delegate;
  });
};
