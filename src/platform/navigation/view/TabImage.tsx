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

/** The size of the picture that was measured last, so that a change of pictures moves nothing. */
function usePixelSize(uri: string): Size | undefined {
  const [size, setSize] = useState(() => pixelSizes.get(uri));
  useEffect(() => {
    const known = pixelSizes.get(uri);
    const keep = (width: number, height: number) => {
      const measured = { width, height };
      pixelSizes.set(uri, measured);
      setSize(measured);
    };
    // An unreadable picture keeps the size assumed so far; there is nothing else to show.
    if (known) setSize(known);
    else Image.getSize(uri, keep, () => undefined);
  }, [uri]);
  return size;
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
