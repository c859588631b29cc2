import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Easing } from 'react-native-reanimated';
import { FadeAnimation } from '#/components/animations/FadeAnimation';
import { hexToRGBA } from '#/lib/colors/hexToRGBA';
import { Style } from '#/theme/Style';
import { ScaleAnimation } from './ScaleAnimation';

/** How far a badge extends below the image. */
export const BADGE_OVERLAP = Style.ICON_SIZE_S / 2;

const easing = Easing.inOut(Easing.ease);

/** A pill on the bottom edge of a profile image. */
export function AvatarBadge({ visible, children }: { visible: boolean; children: ReactNode }) {
  const motion = { easing, skipInitialAnimation: true, visible };
  return (
    <View pointerEvents="none" style={styles.place}>
      <ScaleAnimation
        {...motion}
        anchorPoint={[0.5, 1]}
        height={Style.ICON_SIZE_S}
        scale={[0, 1]}
        width={Style.ICON_SIZE_S}
      >
        <FadeAnimation {...motion}>
          <View style={styles.pill}>{children}</View>
        </FadeAnimation>
      </ScaleAnimation>
    </View>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute', bottom: -BADGE_OVERLAP, start: 0, end: 0, alignItems: 'center' },
  pill: {
    borderWidth: 1,
    borderColor: hexToRGBA(Style.DARK_GREY_COLOR, 0.2),
    borderRadius: 18,
    backgroundColor: hexToRGBA(Style.WHITE_COLOR, 0.9),
  },
});
