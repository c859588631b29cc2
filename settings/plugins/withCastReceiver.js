const { AndroidConfig, withStringsXml } = require('expo/config-plugins');

/**
 * Stores the receiver's id as a string resource. In the manifest itself, Android turns an id such as
 * 12345678 or 123E4567 into a number, which the SDK ignores.
 */
module.exports = function withCastReceiver(config, id) {
  return withStringsXml(config, strings => {
    const item = { _: id, $: { name: 'cast_receiver_id', translatable: 'false' } };
    strings.modResults = AndroidConfig.Strings.setStringItem([item], strings.modResults);
    return strings;
  });
};
