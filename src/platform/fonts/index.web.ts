const loaded = new Set<string>();

/** Uses `FontFace` directly, which spares the first download expo-font. */
export const fonts = {
  async load(family: string, file: string | number): Promise<void> {
    if (loaded.has(family)) return;
    // The browser renders text in a fallback font until this one loads.
    const face = new FontFace(family, `url(${JSON.stringify(file)})`, { display: 'swap' });
    document.fonts.add(face);
    await face.load();
    loaded.add(family);
  },
};
