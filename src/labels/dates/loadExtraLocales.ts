/** On a phone the locales are part of the bundle, so they are ready when this returns. */
export async function loadExtraLocales(): Promise<void> {
  require('./extraLocales');
}
