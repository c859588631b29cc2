const { createHash } = require('node:crypto');

/** A bundled file is a number on a phone. */
module.exports = {
  process: (_source, path) => ({
    code: `module.exports = nodeRealm.images.assets.push(${JSON.stringify(path)});`,
  }),
  getCacheKey: (_source, path) => createHash('sha1').update(path).digest('hex'),
};
