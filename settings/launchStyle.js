const { createHash } = require('node:crypto');

/**
 * The style sheet that gives the page the splash's colour while its scripts load. The app ends it
 * (`launchScreen`).
 */
function createLaunchStyle(color) {
  const source = `body:not(.launched)::after{position:fixed;inset:0;background:${color};content:""}`;
  const hash = createHash('md5').update(source).digest('hex');
  const filename = `_expo/static/css/launch-${hash}.css`;
  return { type: 'css', filename, originFilename: filename, source, metadata: {} };
}

module.exports = { createLaunchStyle };
