const { createHash } = require('node:crypto');
const { readFileSync } = require('node:fs');
const { join } = require('node:path');

/** As wide as on the splash screen. */
const LOGO_WIDTH = 172;

/**
 * The style sheet that makes the page look like the splash screen while its scripts load. The app
 * ends it (`launchScreen`).
 */
function createLaunchStyle({ backgroundColor, image }) {
  const logo = readFileSync(join(__dirname, '..', image), 'base64');
  const source = `
body::after {
  content: "";
  position: fixed;
  inset: 0;
  background: ${backgroundColor} url(data:image/png;base64,${logo}) center / ${LOGO_WIDTH}px no-repeat;
}
body.launched::after { content: none; }
`;
  const hash = createHash('md5').update(source).digest('hex');
  const filename = `_expo/static/css/launch-${hash}.css`;
  return { type: 'css', filename, originFilename: filename, source, metadata: {} };
}

module.exports = { createLaunchStyle };
