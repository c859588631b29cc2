import { StyleSheet, View } from 'react-native';
import { isTablet } from '#/base/deviceType';
import { Touchable } from '#/components/Touchable';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { navigate } from '#/navigation/navigate';
import { Screens } from '#/navigation/Screens';
import { getLinkProps } from '#/platform/form';
import { Style } from '#/theme/Style';
import { useSurfaceColor } from '#/theme/useSurfaceColor';
import { FightText } from '../components/FightText';
import { Headshot } from '../components/Headshot';
import { MUTED_COLOR } from '../components/metrics';
import { CHAMPION, PlayerRanking } from '../components/PlayerRanking';
import { formatNickname, formatRecord, getFullName } from '../format';
import type { Athlete, Figure } from '../types';
import { getWeightClassName } from '../weightClasses';

interface ItemAthleteCardProps {
  athlete: Athlete;
  /** Undefined outside the rankings. */
  rank?: Figure;
  accessibilityHint: string;
  componentId: string;
}

const HEIGHT = isTablet ? 130 : 100;
const PADDING = 10;

function describe(athlete: Athlete, rank?: Figure): string {
  const place =
    rank === CHAMPION
      ? getLabel(LABELS.champion)
      : `#${rank} ${getWeightClassName(athlete.category)}`;
  const counts = ([LABELS.wins, LABELS.losses, LABELS.draws] as const).map(
    key => athlete[key] !== undefined && `${athlete[key]} ${getLabel(key)}`,
  );
  return [rank && place, getFullName(athlete), ...counts].filter(Boolean).join(', ');
}

export function ItemAthleteCard({
  athlete,
  rank,
  accessibilityHint,
  componentId,
}: ItemAthleteCardProps) {
  const { category, externalSource, fighterID, image, nickname } = athlete;
  const backgroundColor = useSurfaceColor();
  const record = formatRecord(athlete);
  const openProfile = () =>
    navigate({
      componentId,
      screen: Screens.ATHLETE_PROFILE,
      passProps: { id: fighterID, externalId: externalSource?.id },
    });
  return (
    <Touchable
      {...getLinkProps(openProfile)}
      accessibilityHint={accessibilityHint}
      accessibilityLabel={describe(athlete, rank)}
      style={[styles.card, { backgroundColor }]}
      testID={`ATHLETE_${fighterID}`}
    >
      <Headshot size={HEIGHT - 2 * PADDING} url={image} />
      <View style={styles.texts}>
        <PlayerRanking category={category} rank={rank} />
        <FightText
          numberOfLines={1}
          size={isTablet ? Style.FONT_SIZE_BIG : Style.FONT_SIZE}
          variant="title"
        >
          {getFullName(athlete)}
        </FightText>
        {!!nickname && (
          <FightText numberOfLines={1} variant="label">
            {formatNickname(nickname)}
          </FightText>
        )}
        {!isTablet && !!record && (
          <FightText size={Style.FONT_SIZE_SMALL} variant="figure">
            {record}
          </FightText>
        )}
      </View>
      {isTablet && (
        <>
          <FightText size={Style.FONT_SIZE_BIG} variant="figure">
            {record}
          </FightText>
          <View style={styles.button}>
            <FightText size={Style.FONT_SIZE_SMALL} variant="title">
              {getLabel(LABELS.viewProfile)}
            </FightText>
          </View>
        </>
      )}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  card: {
    minHeight: HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    gap: isTablet ? Style.PADDING : 14,
    marginBottom: PADDING,
    padding: PADDING,
    borderRadius: Style.BORDER_RADIUS_XL,
  },
  texts: { flex: 1, minWidth: 0, alignItems: 'flex-start', gap: isTablet ? 4 : 1 },
  button: {
    marginEnd: Style.GUTTER_SMALL,
    paddingHorizontal: Style.GUTTER,
    paddingVertical: PADDING,
    borderWidth: 1,
    borderColor: MUTED_COLOR,
    borderRadius: Style.BORDER_RADIUS,
  },
});
