import { FontDisplay, isLoaded, loadAsync } from 'expo-font';

export const fonts = {
  /**
   * Makes a font usable under a family name, given its file's address or the font built into the
   * application; rejects when the file is no font.
   */
  async load(family: string, file: string | number): Promise<void> {
    if (isLoaded(family)) return;
    // A browser draws its texts in another font until this one is there.
    await loadAsync(family, { uri: file, display: FontDisplay.SWAP });
  },
};
