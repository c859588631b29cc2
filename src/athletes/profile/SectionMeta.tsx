import { StyleSheet, View } from 'react-native';
import { isTablet } from '#/base/deviceType';
import { getLabel } from '#/labels/getLabel';
import { Style } from '#/theme/Style';
import { FightText } from '../components/FightText';
import { RULE_COLOR, usePrimaryColor } from '../components/metrics';
import { MISSING, translateUnit } from '../format';
import type { Figure } from '../types';

interface SectionMetaProps {
  /** A label key. */
  label: string;
  value?: Figure | null;
  /** With "%", the row's bottom border doubles as a bar. */
  suffix?: string;
  /** The row's share of the width on tablets. */
  type?: keyof typeof TABLET_WIDTHS;
  accessibilityLabel?: string;
}

const TABLET_WIDTHS = { full: '100%', half: '47.5%', third: '30%' } as const;

export function SectionMeta({
  label,
  value,
  suffix = '',
  type = 'full',
  accessibilityLabel,
}: SectionMetaProps) {
  const primary = usePrimaryColor();
  const isMissing = value === undefined || value === null || value === '';
  const text = isMissing ? MISSING : translateUnit(value) + suffix;
  const percent = suffix === '%' ? Math.min(100, Number(value)) : 0;
  return (
    <View style={[styles.row, { width: isTablet ? TABLET_WIDTHS[type] : '100%' }]}>
      <FightText style={styles.label} variant="label">
        {getLabel(label)}
      </FightText>
      <FightText accessibilityLabel={accessibilityLabel || text} variant="figure">
        {text}
      </FightText>
      {percent > 0 && (
        <View style={[styles.bar, { width: `${percent}%`, backgroundColor: primary }]} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: Style.GUTTER_SMALL,
    borderBottomWidth: 1,
    borderBottomColor: RULE_COLOR,
  },
  label: { flexShrink: 1 },
  bar: { position: 'absolute', start: 0, bottom: -1, height: 3, borderRadius: 2 },
});
