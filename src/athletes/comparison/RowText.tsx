import { isTablet } from '#/base/deviceType';
import { FightText } from '../components/FightText';
import { translateUnit } from '../format';
import type { Figure } from '../types';
import type { FighterStatKey } from '../vocabulary';
import { ComparisonRow } from './ComparisonRow';

interface RowTextProps {
  categoryLabel: FighterStatKey;
  text1: Figure;
  text2: Figure;
}

const SIZE = isTablet ? 24 : undefined;

export function RowText({ categoryLabel, text1, text2 }: RowTextProps) {
  const [red, blue] = [translateUnit(text1), translateUnit(text2)];
  return (
    <ComparisonRow
      blue={
        <FightText size={SIZE} variant="figure">
          {blue}
        </FightText>
      }
      // Metric rows share the labels of the imperial ones.
      label={categoryLabel.replace(/Metric$/, '')}
      red={
        <FightText size={SIZE} variant="figure">
          {red}
        </FightText>
      }
      spoken={[red, blue]}
    />
  );
}
