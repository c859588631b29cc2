import { FightText } from '../components/FightText';
import type { Figure } from '../types';
import type { FighterStatKey } from '../vocabulary';
import { ComparisonRow } from './ComparisonRow';

interface RowTextProps {
  categoryLabel: FighterStatKey;
  text1: Figure;
  text2: Figure;
}

export function RowText({ categoryLabel, text1, text2 }: RowTextProps) {
  return (
    <ComparisonRow
      blue={<FightText variant="figure">{text2}</FightText>}
      // Metric rows share the labels of the imperial ones.
      label={categoryLabel.replace(/Metric$/, '')}
      red={<FightText variant="figure">{text1}</FightText>}
    />
  );
}
