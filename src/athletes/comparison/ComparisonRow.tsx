import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { isTablet } from '#/base/deviceType';
import { getLabel } from '#/labels/getLabel';
import { FightText } from '../components/FightText';
import { Matchup } from '../components/Matchup';
import { RULE_COLOR } from '../components/metrics';

interface ComparisonRowProps {
  /** A label key. */
  label: string;
  red: ReactNode;
  blue: ReactNode;
}

export function ComparisonRow({ label, red, blue }: ComparisonRowProps) {
  return (
    <Matchup blue={blue} red={red} style={styles.row}>
      <FightText align="center" style={styles.label} variant="label">
        {getLabel(label)}
      </FightText>
    </Matchup>
  );
}

const styles = StyleSheet.create({
  row: {
    gap: 8,
    paddingVertical: isTablet ? 18 : 11,
    borderTopWidth: 1,
    borderTopColor: RULE_COLOR,
  },
  label: { width: '28%' },
});
