import { StyleSheet } from 'react-native';
import { isTablet } from '#/base/deviceType';
import { Style } from '#/theme/Style';
import { FighterName } from '../components/FighterName';
import { FightText } from '../components/FightText';
import { Matchup } from '../components/Matchup';
import { INWARD, MUTED_COLOR } from '../components/metrics';
import type { FighterViewModel } from '../fighterProfile/transformFighterStats';
import { MISSING } from '../format';
import type { FightCorner } from '../vocabulary';

type Header = Partial<FighterViewModel['headerData']>;

const UNKNOWN: Header = { firstName: MISSING, lastName: MISSING, record: MISSING, streak: MISSING };

function Side({ header = UNKNOWN, corner }: { header?: Header; corner: FightCorner }) {
  return (
    <>
      <FighterName
        firstName={header.firstName}
        lastName={header.lastName}
        size={isTablet ? 26 : Style.FONT_SIZE_BIG}
      />
      <FightText color={MUTED_COLOR} size={Style.FONT_SIZE_SMALL} variant="figure">
        {header.record}
      </FightText>
      {!!header.streak && (
        <FightText align={INWARD[corner].text} allowTextTransform={false} variant="label">
          {header.streak}
        </FightText>
      )}
    </>
  );
}

const describe = ({ firstName, lastName, record, streak } = UNKNOWN): string =>
  [firstName, lastName, record, streak].filter(text => text && text !== MISSING).join(' ');

export function SectionHeader({ header1, header2 }: { header1?: Header; header2?: Header }) {
  return (
    <Matchup
      blue={<Side corner="blue" header={header2} />}
      label={[describe(header1), describe(header2)].filter(Boolean).join(', ')}
      red={<Side corner="red" header={header1} />}
      style={styles.row}
    />
  );
}

const styles = StyleSheet.create({
  row: { alignItems: 'flex-start', gap: 28, paddingBottom: Style.GUTTER },
});
