import { StyleSheet, View } from 'react-native';
import { isTablet } from '#/base/deviceType';
import type { FighterProfile } from '../types';
import { Section } from './Section';
import { SectionMeta } from './SectionMeta';

export function Statistics({
  significantStrikes: strikes,
  grappling,
}: Pick<FighterProfile, 'significantStrikes' | 'grappling'>) {
  return (
    <View style={styles.block}>
      {strikes && (
        <Section style={styles.section} title="striking">
          <SectionMeta label="accuracy" suffix="%" value={strikes.accuracy} />
          <SectionMeta
            label="significantStrikesAttempted"
            value={strikes.totalSigStrikesAttempted}
          />
          <SectionMeta label="significantStrikesLandedPerMin" value={strikes.landedPerMin} />
          <SectionMeta label="significantStrikesAbsorbedPerMin" value={strikes.absorbedPerMin} />
        </Section>
      )}
      {grappling && (
        <Section style={styles.section} title="grappling">
          <SectionMeta label="accuracy" suffix="%" value={grappling.takedownAccuracy} />
          <SectionMeta label="grapplingTakedownAvg" value={grappling.takedownAvg} />
          <SectionMeta label="grapplingTakedownDefence" suffix="%" value={grappling.defence} />
          <SectionMeta label="grapplingSubmissionAvg" value={grappling.submissionAvg} />
        </Section>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { flexDirection: isTablet ? 'row' : 'column' },
  section: { width: isTablet ? '50%' : '100%' },
});
