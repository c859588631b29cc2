import { isLoaded, loadAsync } from 'expo-font';

export const fonts = {
  /**
   * Registers a font under a family name, from a URL or a bundled asset; rejects if the file isn't
   * a valid font.
   */
  async load(family: string, file: string | number): Promise<void> {
    if (isLoaded(family)) return;
    await loadAsync(family, { uri: file });
  },
};
