import { createAthleteHeightAccessibilityString, formatCalendarDay } from '../format';
import type { SelectedAthlete } from '../types';
import { useIsImperial } from '../useIsImperial';
import { Section } from './Section';
import { SectionMeta } from './SectionMeta';

export function Bio({ athlete }: { athlete: SelectedAthlete }) {
  const isImperial = useIsImperial();
  const { age, heightMetric, ttsHeightMeasurement } = athlete;
  const height = isImperial ? athlete.height : heightMetric;
  const debut = formatCalendarDay(athlete.ringfoldDebut);
  return (
    <Section title="bio">
      <SectionMeta label="age" type="third" value={age} />
      <SectionMeta
        label="weight"
        type="third"
        value={isImperial ? athlete.weight : athlete.weightMetric}
      />
      <SectionMeta
        accessibilityLabel={
          height &&
          createAthleteHeightAccessibilityString(ttsHeightMeasurement, isImperial, heightMetric)
        }
        label="height"
        type="third"
        value={height}
      />
      {!!debut && <SectionMeta label="ringfoldDebut" type="third" value={debut} />}
      <SectionMeta
        label="reach"
        type="third"
        value={isImperial ? athlete.armReach : athlete.armReachMetric}
      />
    </Section>
  );
}
