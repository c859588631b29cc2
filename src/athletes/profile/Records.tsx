import { StyleSheet, View } from 'react-native';
import { LABELS } from '#/labels/LABELS';
import { Style } from '#/theme/Style';
import { useSurfaceColor } from '#/theme/useSurfaceColor';
import type { FighterProfile } from '../types';
import { BigNumber } from './BigNumber';

export function Records({
  winsStreak,
  winsByKo,
  winsBySubmission,
}: NonNullable<FighterProfile['records']>) {
  const tile = [styles.tile, { backgroundColor: useSurfaceColor() }];
  return (
    <View style={styles.row}>
      <BigNumber label={LABELS.winStreak} style={tile} value={winsStreak} />
      <BigNumber label={LABELS.winsByKo} style={tile} value={winsByKo} />
      <BigNumber label={LABELS.winsBySub} style={tile} value={winsBySubmission} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { width: '100%', flexDirection: 'row', gap: 10 },
  tile: {
    flex: 1,
    paddingHorizontal: Style.GUTTER_XX_SMALL,
    paddingVertical: Style.GUTTER_SMALL,
    borderRadius: Style.BORDER_RADIUS_XL,
  },
});
