import type { TextStyle } from 'react-native';
import { FightText } from '#/athletes/components/FightText';
import { MUTED_COLOR } from '#/athletes/components/metrics';
import { formatRecord } from '#/athletes/format';
import { Style } from '#/theme/Style';
import type { LiveStatAthlete } from '../types';

/** The description and record under a fighter's name. */
export function AthleteSummary({
  athlete,
  align,
}: {
  athlete: LiveStatAthlete;
  align: TextStyle['textAlign'];
}) {
  const record = formatRecord(athlete.record);
  return (
    <>
      {!!athlete.description && (
        <FightText align={align} numberOfLines={1} variant="label">
          {athlete.description}
        </FightText>
      )}
      {!!record && (
        <FightText color={MUTED_COLOR} size={Style.FONT_SIZE_SMALLER} variant="figure">
          {record}
        </FightText>
      )}
    </>
  );
}
