import { Pressable, StyleSheet } from 'react-native';
import { Icon } from '#/components/images/Icon';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';

const ICON_SIZE = 16;

/** At the end of a toast or a snackbar. */
export function CloseButton({ onPress }: { onPress: () => void }) {
  return (
    <Pressable
      accessibilityLabel={getLabel(LABELS.close)}
      onPress={onPress}
      role="button"
      style={({ pressed }) => [styles.close, pressed && styles.pressed]}
    >
      <Icon height={ICON_SIZE} icon="Close" width={ICON_SIZE} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  close: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  pressed: { opacity: 0.5 },
});
