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
  /** Both sides as screen readers say them. */
  spoken: [red: string, blue: string];
}

export function ComparisonRow({ label, red, blue, spoken }: ComparisonRowProps) {
  const title = getLabel(label);
  return (
    <Matchup blue={blue} label={`${title}: ${spoken.join(', ')}`} red={red} style={styles.row}>
      <FightText align="center" style={styles.label} variant="label">
        {title}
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
