import { StyleSheet, View } from 'react-native';
import { Icon } from '#/components/images/Icon';
import { AccessTypes } from '#/content/vocabulary';

/** A padlock over the image of content that the user can't play. */
export function ComposedImageOverlay({ accessLevel }: { accessLevel?: string }) {
  if (accessLevel === AccessTypes.GRANTED) return null;
  return (
    <View style={styles.overlay}>
      <View style={styles.badge}>
        <Icon height={16} icon="Lock" width={16} />
      </View>
    </View>
  );
}

const centred = { alignItems: 'center', justifyContent: 'center' } as const;

const styles = StyleSheet.create({
  overlay: { ...StyleSheet.absoluteFill, ...centred },
  badge: { ...centred, width: 32, height: 32, borderRadius: 16, backgroundColor: '#000000AA' },
});
