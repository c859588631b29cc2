import { useEffect, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import type { TabIcon } from '../types';

interface Size {
  width: number;
  height: number;
}

const ASSUMED: Size = { width: 24, height: 24 };
/** Cached: every new root rebuilds the tab bar, usually with the same images. */
const pixelSizes = new Map<string, Size>();

/** Returns the last measured size, so that swapping images causes no layout shift. */
function usePixelSize(uri: string): Size | undefined {
  const [size, setSize] = useState(() => pixelSizes.get(uri));
  useEffect(() => {
    const known = pixelSizes.get(uri);
    const keep = (width: number, height: number) => {
      const measured = { width, height };
      pixelSizes.set(uri, measured);
      setSize(measured);
    };
    // An image that fails to load keeps the current size; there is no fallback to show.
    if (known) setSize(known);
    else Image.getSize(uri, keep, () => undefined);
  }, [uri]);
  return size;
}

/** A tab icon at its intrinsic size. */
export function TabImage({ icon, color }: { icon: TabIcon; color?: string }) {
  const pixels = usePixelSize(icon.uri);
  const scale = icon.scale ?? 1;
  const size = pixels ? { width: pixels.width / scale, height: pixels.height / scale } : ASSUMED;
  return (
    <View style={styles.place}>
      <Image source={{ uri: icon.uri }} resizeMode="contain" style={size} tintColor={color} />
    </View>
  );
}

const styles = StyleSheet.create({
  /** Keeps the title from shifting while the image size is unknown. */
  place: { height: 26, alignItems: 'center', justifyContent: 'center' },
});
