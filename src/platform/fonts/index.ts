import { isLoaded, loadAsync } from 'expo-font';

export const fonts = {
  /** Makes a font file usable under a family name; rejects when the file is no font. */
  async load(family: string, file: string): Promise<void> {
    if (!isLoaded(family)) await loadAsync(family, { uri: file });
  },
  isLoaded: (family: string): boolean => isLoaded(family),
};
