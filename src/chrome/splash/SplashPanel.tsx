import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Style } from '#/theme/Style';

/** A message panel, darker than whichever splash colour the realm sets. */
export function SplashPanel({ children }: { children: ReactNode }) {
  return <View style={styles.panel}>{children}</View>;
}

const styles = StyleSheet.create({
  panel: {
    alignSelf: 'stretch',
    padding: Style.PADDING,
    borderRadius: Style.BORDER_RADIUS_XL,
    backgroundColor: 'rgba(0, 0, 0, 0.4)',
  },
});
