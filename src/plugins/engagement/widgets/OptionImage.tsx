import { StyleSheet } from 'react-native';
import { Image } from '#/platform/image';
import { Style } from '#/theme/Style';
import type { WidgetOption } from '../types';

export function OptionImage({ option }: { option: WidgetOption }) {
  return option.image_url ? (
    <Image source={{ uri: option.image_url }} style={styles.image} />
  ) : null;
}

const styles = StyleSheet.create({
  image: { width: 44, height: 44, overflow: 'hidden', borderRadius: Style.BORDER_RADIUS },
});
