import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import type { ContentId } from '#/content/types';
import { Style } from '#/theme/Style';
import { FighterImageProfile, PORTRAIT_ASPECT_RATIO } from '../components/FighterImageProfile';
import {
  getFighterSection,
  getFighterStat,
  type SectionName,
} from '../fighterProfile/getFighterStat';
import type { FighterViewModel } from '../fighterProfile/transformFighterStats';
import { useIsImperial } from '../useIsImperial';
import { FighterStatKey as Key } from '../vocabulary';
import { RowText } from './RowText';
import { SectionHeader } from './SectionHeader';
import { SectionLastFight } from './SectionLastFight';

interface ComparisonProps {
  fighters?: FighterViewModel[];
  id1?: ContentId;
  id2?: ContentId;
  withExternalIds?: boolean;
  /** The space above the portraits. */
  top: number;
  /** Smaller portraits, so that figures show in a panel without scrolling. */
  isCompact: boolean;
}

const IMPERIAL_ROWS = [Key.AGE, Key.WEIGHT, Key.HEIGHT, Key.REACH];
const METRIC_ROWS = [Key.AGE, Key.WEIGHT_METRIC, Key.HEIGHT_METRIC, Key.REACH_METRIC];
const STAT_ROWS = [Key.WINS_BY_KO, Key.SIG_STRIKES, Key.WINS_BY_SUB, Key.TAKEDOWNS];

/** From this width the table stands between the portraits, and below it under their faces. */
const WIDE = 700;

function getLayout(width: number, isCompact: boolean) {
  if (width >= WIDE) {
    const tableWidth = Math.max(400, width * 0.4);
    const portraitWidth = Math.min(420, (width - tableWidth) / 2);
    return { portraitWidth, gap: tableWidth, tableWidth, tableTop: 0 };
  }
  const portraitWidth = Math.min(220, width * (isCompact ? 0.3 : 0.45));
  return {
    portraitWidth,
    gap: width * (isCompact ? 0.1 : 0.04),
    tableWidth: width,
    tableTop: portraitWidth * 1.15,
  };
}

export function Comparison({
  fighters,
  id1,
  id2,
  withExternalIds,
  top,
  isCompact,
}: ComparisonProps) {
  const isImperial = useIsImperial();
  // Measured, because a tablet's side panel is as narrow as a phone.
  const [width, setWidth] = useState(useWindowDimensions().width);
  const { portraitWidth, gap, tableWidth, tableTop } = getLayout(width, isCompact);

  const [header1, header2] = [id1, id2].map(id =>
    getFighterSection(fighters, id, 'headerData', withExternalIds),
  );
  const [lastFight1, lastFight2] = [id1, id2].map(id =>
    getFighterSection(fighters, id, 'lastFight', withExternalIds),
  );
  const renderRows = (section: SectionName, keys: Key[]) =>
    keys.map(key => (
      <RowText
        categoryLabel={key}
        key={key}
        text1={getFighterStat(fighters, id1, section, key, withExternalIds)}
        text2={getFighterStat(fighters, id2, section, key, withExternalIds)}
      />
    ));

  return (
    // A covered screen measures zero.
    <View onLayout={({ nativeEvent: { layout } }) => layout.width > 0 && setWidth(layout.width)}>
      <FighterImageProfile
        gap={gap}
        height={top + portraitWidth / PORTRAIT_ASPECT_RATIO}
        image1={header1?.redCornerPhoto}
        image2={header2?.blueCornerPhoto}
        portraitWidth={portraitWidth}
        top={top}
      />
      <View style={[styles.table, { maxWidth: tableWidth, marginTop: top + tableTop }]}>
        <SectionHeader header1={header1} header2={header2} />
        <SectionLastFight lastFight1={lastFight1} lastFight2={lastFight2} />
        {renderRows('data', isImperial ? IMPERIAL_ROWS : METRIC_ROWS)}
        {renderRows('stats', STAT_ROWS)}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  table: {
    width: '100%',
    alignSelf: 'center',
    paddingHorizontal: Style.GUTTER,
    paddingBottom: Style.GUTTER_BIG,
  },
});
