import { StyleSheet, View } from 'react-native';
import { isTablet } from '#/base/deviceType';
import { formatInLanguage, MOMENT_FORMATS } from '#/labels/dates/appDates';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { uppercase } from '#/labels/uppercase';
import { parseCalendarDate } from '#/lib/calendarDate';
import { lookUp } from '#/lib/tables';
import { asText } from '#/lib/untrusted';
import { Style } from '#/theme/Style';
import { useSurfaceColor } from '#/theme/useSurfaceColor';
import { FighterName } from '../components/FighterName';
import { FightText } from '../components/FightText';
import { Headshot } from '../components/Headshot';
import { Matchup } from '../components/Matchup';
import { RULE_COLOR } from '../components/metrics';
import { getFullName, getOptionalLabel, MISSING } from '../format';
import type { PastFight, Person } from '../types';
import { FightOutcome, mapFightOutcome } from '../vocabulary';
import { WinMethodLabel } from './fightsVocabulary';

interface FightsProps extends Person {
  fights: PastFight[];
  image?: string;
}

const HEADSHOT_SIZE = isTablet ? 100 : 56;
const NAME_SIZE = isTablet ? Style.FONT_SIZE_BIG : Style.FONT_SIZE_SMALL;

function formatDate(date: unknown): string {
  const day = parseCalendarDate((asText(date) ?? '').slice(0, 10));
  return day ? formatInLanguage(day, MOMENT_FORMATS.FIGHT_DATE) : '';
}

function describe(athlete: Person, { opponent, outcome }: PastFight, date: string, method: string) {
  const fighter1 = getFullName(athlete);
  const fighter2 = getFullName(opponent);
  if (outcome === FightOutcome.WIN || outcome === FightOutcome.LOSS) {
    const winner = outcome === FightOutcome.WIN ? fighter1 : fighter2;
    return getLabel(LABELS.fightAnnouncement, { fighter1, fighter2, date, method, winner });
  }
  // The announcement ends in "won by", which no translation can leave out.
  const result = getOptionalLabel(mapFightOutcome(outcome));
  return [fighter1, fighter2, date, result, method].filter(Boolean).join(', ');
}

function Fact({ label, value }: { label: string; value?: string }) {
  return (
    <View style={styles.fact}>
      <FightText variant="label">{uppercase(label)}</FightText>
      {!!value && <FightText size={Style.FONT_SIZE_SMALLER}>{value}</FightText>}
    </View>
  );
}

function Fight({ fight, image, ...athlete }: Omit<FightsProps, 'fights'> & { fight: PastFight }) {
  const { endRound, opponent, outcome, winMethod = '' } = fight;
  const backgroundColor = useSurfaceColor();
  const date = formatDate(fight.date);
  const method = getOptionalLabel(lookUp(WinMethodLabel, winMethod)) || winMethod;
  return (
    <View
      accessibilityLabel={describe(athlete, fight, date, method)}
      accessible
      role="img"
      style={[styles.card, { backgroundColor }]}
    >
      <Matchup
        blue={
          <FighterName
            {...(getFullName(opponent) ? opponent : { lastName: MISSING })}
            size={NAME_SIZE}
          />
        }
        red={<FighterName {...athlete} size={NAME_SIZE} />}
      >
        <View style={styles.headshots}>
          <Headshot
            badge={outcome === FightOutcome.WIN ? LABELS.win : undefined}
            size={HEADSHOT_SIZE}
            url={image}
          />
          <Headshot
            badge={outcome === FightOutcome.LOSS ? LABELS.win : undefined}
            size={HEADSHOT_SIZE}
            url={opponent?.image}
          />
        </View>
      </Matchup>
      <View style={styles.facts}>
        <Fact label={date} />
        <Fact label={getLabel(LABELS.round)} value={endRound?.toString()} />
        <Fact label={getLabel(LABELS.method)} value={method} />
      </View>
    </View>
  );
}

/** An athlete's recent fights. */
export function Fights({ fights, ...athlete }: FightsProps) {
  return (
    <View style={styles.list}>
      {fights.map(fight => (
        <Fight
          {...athlete}
          fight={fight}
          key={`${fight.date}.${fight.opponent?.fighterID}.${fight.endRound}`}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { width: '100%', gap: 10 },
  card: { padding: Style.GUTTER_SMALL, borderRadius: Style.BORDER_RADIUS_XL },
  headshots: { flexDirection: 'row', gap: Style.GUTTER_XX_SMALL },
  facts: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    columnGap: isTablet ? Style.GUTTER_BIG : 14,
    marginTop: 14,
    paddingTop: 10,
    borderTopWidth: 1,
    borderTopColor: RULE_COLOR,
  },
  fact: { flexDirection: 'row', alignItems: 'center', gap: Style.GUTTER_XX_SMALL },
});
