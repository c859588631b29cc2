import { useEffect, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import type { TabIcon } from '../types';

interface Size {
  width: number;
  height: number;
}

const ASSUMED: Size = { width: 24, height: 24 };
/** A tab bar is built with every root, mostly with the same pictures. */
const pixelSizes = new Map<string, Size>();

function usePixelSize(uri: string): Size | undefined {
  const [, redraw] = useState(0);
  useEffect(() => {
    if (pixelSizes.has(uri)) return;
    const keep = (width: number, height: number) => {
      pixelSizes.set(uri, { width, height });
      redraw(count => count + 1);
    };
    // An unreadable picture keeps the assumed size; there is nothing else to show.
    Image.getSize(uri, keep, () => undefined);
  }, [uri]);
  return pixelSizes.get(uri);
}

/** The picture of a tab, at the size that its own resolution gives it. */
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
  /** Holds the title still while the size of the picture isn't known. */
  place: { height: 26, alignItems: 'center', justifyContent: 'center' },
});
