import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withTiming,
} from 'react-native-reanimated';
import { isTablet } from '#/base/deviceType';
import { Touchable } from '#/components/Touchable';
import type { SubEvent } from '#/content/types';
import { SubEventDetailsType } from '#/content/vocabulary';
import { gradientFrom } from '#/lib/colors/gradientFrom';
import { LinearGradient } from '#/platform/gradient';
import { keepOwnDirection } from '#/text/rtlText';
import { Style } from '#/theme/Style';
import { FighterName } from '../components/FighterName';
import { FightText } from '../components/FightText';
import { Headshot } from '../components/Headshot';
import { Matchup } from '../components/Matchup';
import { INWARD, usePrimaryColor } from '../components/metrics';
import type { FightCorner } from '../vocabulary';

interface EventItemProps {
  bout: SubEvent;
  index: number;
  onPress?: (bout: SubEvent) => void;
}

type Participant = NonNullable<NonNullable<SubEvent['details']>['participants']>[number];

const HEADSHOT_SIZE = isTablet ? 68 : 56;
const SLIDE_DISTANCE = 60;
const SLIDE_DURATION = 300;
const STAGGER = 40;

function useEntranceStyle(index: number) {
  const progress = useSharedValue(0);
  useEffect(() => {
    const slide = withTiming(1, { duration: SLIDE_DURATION, easing: Easing.inOut(Easing.ease) });
    progress.set(withDelay(index * STAGGER, slide));
  }, [index, progress]);
  return useAnimatedStyle(() => ({
    opacity: progress.get(),
    transform: [{ translateX: (1 - progress.get()) * SLIDE_DISTANCE }],
  }));
}

function Names({ participant, corner }: { participant?: Participant; corner: FightCorner }) {
  const [first, ...rest] = participant?.name?.split(' ') ?? [];
  return (
    <>
      <FighterName
        firstName={rest.length ? first : undefined}
        lastName={rest.join(' ') || first}
        size={isTablet ? Style.FONT_SIZE : Style.FONT_SIZE_SMALL}
      />
      {!!participant?.description && (
        <FightText align={INWARD[corner].text} numberOfLines={2} variant="label">
          {keepOwnDirection(participant.description)}
        </FightText>
      )}
    </>
  );
}

function Pair({ red, blue }: { red?: Participant; blue?: Participant }) {
  return (
    <Matchup
      blue={<Names corner="blue" participant={blue} />}
      red={<Names corner="red" participant={red} />}
    >
      <View style={styles.headshots}>
        <Headshot size={HEADSHOT_SIZE} url={red?.thumbnailUrl} />
        <Headshot size={HEADSHOT_SIZE} url={blue?.thumbnailUrl} />
      </View>
    </Matchup>
  );
}

/** One bout of a fight card. */
export function EventItem({ bout, index, onPress }: EventItemProps) {
  const { details, title } = bout;
  const primary = usePrimaryColor();
  const entrance = useEntranceStyle(index);
  const participants =
    (details?.type === SubEventDetailsType.PARTICIPANTS && details.participants) || [];
  return (
    <Animated.View style={entrance}>
      <Touchable
        activeOpacity={0.8}
        disabled={!onPress}
        onPress={() => onPress?.(bout)}
        style={styles.row}
        testID={`BOUT_${index}`}
      >
        <FightText align="center" color={Style.TEXT_COLOR} testID={title} variant="label">
          {title}
        </FightText>
        <LinearGradient
          colors={gradientFrom(primary, [0, 1, 0])}
          end={{ x: 1, y: 0 }}
          start={{ x: 0, y: 0 }}
          style={styles.line}
        />
        {participants.map(
          (red, place) =>
            place % 2 === 0 && (
              <Pair blue={participants[place + 1]} key={red.fighterId ?? place} red={red} />
            ),
        )}
      </Touchable>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  row: { gap: Style.GUTTER_X_SMALL, padding: Style.GUTTER_SMALL },
  line: { height: 1, marginBottom: Style.GUTTER_XX_SMALL },
  headshots: { flexDirection: 'row', gap: Style.GUTTER_XX_SMALL },
});
