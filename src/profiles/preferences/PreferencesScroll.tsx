import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { hexToRGBA } from '#/lib/colors/hexToRGBA';
import { LinearGradient } from '#/platform/gradient';
import { useSafeAreaInsets } from '#/platform/safeArea';
import { Style } from '#/theme/Style';
import { useBackgroundColor } from '#/theme/useBackgroundColor';
import { Preferences } from './Preferences';
import type { PreferencesProps } from './types';

/** Fades rows out before their text overlaps the top bar's. */
export function TopBarShade() {
  const background = useBackgroundColor();
  const height = useSafeAreaInsets().top + Style.NAVI_BAR_HEIGHT + Style.GUTTER_SMALL;
  return (
    <LinearGradient
      colors={[background, background, hexToRGBA(background, 0)]}
      locations={[0, 0.75, 1]}
      pointerEvents="none"
      style={[styles.shade, { height }]}
    />
  );
}

/** A full-screen settings list that scrolls under the top bar. */
export function PreferencesScroll({ footer, ...props }: PreferencesProps & { footer?: ReactNode }) {
  return (
    <>
      <ScrollView contentInsetAdjustmentBehavior="automatic" style={styles.screen}>
        <Preferences {...props} useTopDrawBehindOffset />
        {footer}
      </ScrollView>
      <TopBarShade />
    </>
  );
}

const styles = StyleSheet.create({
  screen: { width: '100%' },
  shade: { position: 'absolute', top: 0, start: 0, end: 0 },
});
