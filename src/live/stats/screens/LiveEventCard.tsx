import { StyleSheet, View } from 'react-native';
import { FighterName } from '#/athletes/components/FighterName';
import { FightText } from '#/athletes/components/FightText';
import { Headshot } from '#/athletes/components/Headshot';
import { Matchup } from '#/athletes/components/Matchup';
import { INWARD } from '#/athletes/components/metrics';
import { getFullName, getOptionalLabel } from '#/athletes/format';
import { getProfileImage } from '#/athletes/gallery';
import { type FightCorner, mapWinMethods } from '#/athletes/vocabulary';
import { isTablet } from '#/base/deviceType';
import { Touchable } from '#/components/Touchable';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { Style } from '#/theme/Style';
import { useSurfaceColor } from '#/theme/useSurfaceColor';
import type { LiveStatAthlete, LiveStatFight } from '../types';
import { AthleteSummary } from './AthleteSummary';
import { LiveStatAnimation } from './LiveStatAnimation';
import { type FightProps, openFight } from './openFight';

const HEADSHOT_SIZE = isTablet ? 100 : 56;

const getMethod = ({ result }: LiveStatFight) => getOptionalLabel(mapWinMethods(result?.method));

function describeResult(fight: LiveStatFight): string {
  const { blue, red } = fight;
  const [fighter1, fighter2, method] = [getFullName(red), getFullName(blue), getMethod(fight)];
  const winner = getFullName([red, blue].find(corner => corner?.winner));
  return getLabel(LABELS.fightAnnouncementWithoutDate, { fighter1, fighter2, method, winner });
}

function Names({
  athlete,
  corner,
  fight,
}: {
  athlete: LiveStatAthlete;
  corner: FightCorner;
  fight: LiveStatFight;
}) {
  const { live, result } = fight;
  const align = INWARD[corner].text;
  const round = result?.endRound && `${getLabel(LABELS.round)} ${result.endRound}`;
  const resultLines = [getMethod(fight), [result?.endTime, round].filter(Boolean).join(' - ')];
  return (
    <>
      <FighterName
        firstName={athlete.firstName}
        lastName={athlete.lastName}
        size={isTablet ? Style.FONT_SIZE_BIG : Style.FONT_SIZE_SMALL}
      />
      {!live && !result && <AthleteSummary align={align} athlete={athlete} />}
      {!live &&
        !!athlete.winner &&
        resultLines.filter(Boolean).map(line => (
          <FightText
            align={align}
            key={line}
            size={isTablet ? undefined : Style.FONT_SIZE_SMALLEST}
            variant="label"
          >
            {line}
          </FightText>
        ))}
    </>
  );
}

/** One fight of an event's card. */
export function LiveEventCard(props: FightProps) {
  const { fight } = props;
  const { blue, fightId, live, red, result } = fight;
  const backgroundColor = useSurfaceColor();
  if (!red || !blue) return null;
  const liveLabel = [getLabel(LABELS.liveNow), getFullName(red), getFullName(blue)].join(', ');
  const renderHeadshot = ({ images, winner }: LiveStatAthlete) => (
    <Headshot
      badge={winner ? LABELS.winner : undefined}
      size={HEADSHOT_SIZE}
      url={getProfileImage(images)}
    />
  );
  return (
    <Touchable
      accessibilityLabel={result ? describeResult(fight) : (live && liveLabel) || undefined}
      onPress={() => openFight(props)}
      style={[styles.card, { backgroundColor }, !!live && styles.liveCard]}
      testID={`FIGHT_${fightId}`}
    >
      <Matchup
        blue={<Names athlete={blue} corner="blue" fight={fight} />}
        red={<Names athlete={red} corner="red" fight={fight} />}
      >
        <View style={styles.headshots}>
          {renderHeadshot(red)}
          {renderHeadshot(blue)}
          {!!live && (
            <View style={styles.indicator}>
              <LiveStatAnimation />
            </View>
          )}
        </View>
      </Matchup>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  card: {
    paddingHorizontal: Style.GUTTER_X_SMALL,
    paddingVertical: 14,
    borderWidth: 1,
    borderColor: 'transparent',
    borderRadius: Style.BORDER_RADIUS_XL,
  },
  liveCard: { borderColor: Style.ERROR_COLOR },
  headshots: { flexDirection: 'row', gap: Style.GUTTER_XX_SMALL },
  indicator: { position: 'absolute', top: -10, left: 0, right: 0, alignItems: 'center' },
});
