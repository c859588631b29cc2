const { withAppDelegate } = require('expo/config-plugins');
const insertBefore = require('./insertBefore');

/** The folder is never deleted, so it keeps the flag. */
const EXCLUSION = `    var downloads = FileManager.default.urls(for: .documentDirectory, in: .userDomainMask)[0]
      .appendingPathComponent("downloads", isDirectory: true)
    try? FileManager.default.createDirectory(at: downloads, withIntermediateDirectories: true)
    var values = URLResourceValues()
    values.isExcludedFromBackup = true
    try? downloads.setResourceValues(values)

`;

/** Keeps downloaded videos out of the iCloud backup, for which Apple may refuse an app. */
module.exports = function withoutDownloadsInBackup(config) {
  return withAppDelegate(config, delegate => {
    const { modResults } = delegate;
    const start = '    let delegate = ReactNativeDelegate()';
    modResults.contents = insertBefore(modResults.contents, start, EXCLUSION);
    return delegate;
  });
};
