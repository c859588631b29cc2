const { getAbsentPackages } = require('./settings/sdks');

const unlinked = { platforms: { android: null, ios: null } };

/** Keeps the SDKs that are switched off out of the native projects. */
module.exports = {
  dependencies: Object.fromEntries(getAbsentPackages(process.env).map(name => [name, unlinked])),
};
