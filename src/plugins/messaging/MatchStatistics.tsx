import { ScrollView, StyleSheet, View } from 'react-native';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { hexToRGBA } from '#/lib/colors/hexToRGBA';
import { Image } from '#/platform/image';
import { QORText } from '#/text/QORText';
import { useRealm } from '#/theme/RealmContext';
import { Style } from '#/theme/Style';
import type { Match, MatchFigure, MatchSide } from './readMatch';

interface MatchStatisticsProps {
  match: Match;
  isCompact: boolean;
}

const DASH = '–';
const FAINT = hexToRGBA(Style.WHITE_COLOR, 0.12);

function useLook() {
  const theme = useRealm()?.theme;
  return {
    colors: [theme?.colors.primary ?? Style.WHITE_COLOR, Style.GREY_COLOR],
    heading: { fontFamily: theme?.fonts.primaryName },
    body: { fontFamily: theme?.fonts.secondaryName },
  };
}

function Side({ side, color, size }: { side: MatchSide; color?: string; size: number }) {
  const { heading } = useLook();
  return (
    <View style={styles.side}>
      {!!side.imageUrl && (
        <View style={[styles.portrait, { borderColor: color, borderRadius: size }]}>
          <Image source={{ uri: side.imageUrl }} style={{ width: size, height: size }} />
        </View>
      )}
      <QORText numberOfLines={2} style={[styles.name, heading]}>
        {side.name}
      </QORText>
    </View>
  );
}

function Figure({ figure, sides }: { figure: MatchFigure; sides: Match['sides'] }) {
  const { label, left, right } = figure;
  const { body, colors, heading } = useLook();
  const spoken = `${label}: ${sides[0].name} ${left}, ${sides[1].name} ${right}`;
  return (
    <View accessible aria-label={spoken} role="group" style={styles.figure}>
      <View style={styles.row}>
        <QORText style={[styles.value, heading]}>{left}</QORText>
        <QORText style={[styles.label, body]}>{label}</QORText>
        <QORText style={[styles.value, heading]}>{right}</QORText>
      </View>
      <View style={[styles.bar, left + right === 0 && styles.emptyBar]}>
        {left > 0 && <View style={{ flex: left, backgroundColor: colors[0] }} />}
        {right > 0 && <View style={{ flex: right, backgroundColor: colors[1] }} />}
      </View>
    </View>
  );
}

/** The two sides with their score, compared figures and key moments. */
export function MatchStatistics({ match, isCompact }: MatchStatisticsProps) {
  const { events, figures, score, sides } = match;
  const { body, colors, heading } = useLook();
  const size = isCompact ? 44 : 64;
  return (
    <ScrollView contentContainerStyle={styles.content} tabIndex={0} testID="matchStatistics">
      <View style={styles.row}>
        <Side color={colors[0]} side={sides[0]} size={size} />
        {/* Separate views, so that each number stays beside its side in RTL. */}
        <View style={[styles.row, styles.scoreRow]}>
          <QORText style={[styles.score, heading]}>{score[0]}</QORText>
          <QORText style={[styles.score, heading]}>{DASH}</QORText>
          <QORText style={[styles.score, heading]}>{score[1]}</QORText>
        </View>
        <Side color={colors[1]} side={sides[1]} size={size} />
      </View>
      {figures.map(figure => (
        <Figure figure={figure} key={figure.label} sides={sides} />
      ))}
      {events.length > 0 && (
        <View>
          <QORText allowTextTransform role="heading" style={[styles.heading, heading]}>
            {getLabel(LABELS.matchKeyMoments)}
          </QORText>
          {events.map(({ side, text, time }) => (
            <View accessible key={`${time}/${side}/${text}`} style={[styles.row, styles.event]}>
              <QORText style={[styles.time, body]}>{time}</QORText>
              <View style={[styles.dot, side !== undefined && { backgroundColor: colors[side] }]} />
              <QORText style={[styles.eventText, body]}>
                {side === undefined ? text : `${text} · ${sides[side]?.name}`}
              </QORText>
            </View>
          ))}
        </View>
      )}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  content: { alignSelf: 'center', width: '100%', maxWidth: 640, gap: 16, padding: Style.GUTTER },
  row: { flexDirection: 'row', alignItems: 'center' },
  side: { flex: 1, alignItems: 'center', gap: Style.GUTTER_X_SMALL },
  portrait: { overflow: 'hidden', borderWidth: 2, backgroundColor: FAINT },
  name: { color: Style.WHITE_COLOR, fontSize: Style.FONT_SIZE_SMALL, textAlign: 'center' },
  scoreRow: { gap: Style.GUTTER_X_SMALL },
  score: { color: Style.WHITE_COLOR, fontSize: Style.FONT_SIZE_BIGGER },
  figure: { gap: Style.GUTTER_X_SMALL },
  value: { color: Style.WHITE_COLOR, fontSize: Style.FONT_SIZE },
  label: { flex: 1, color: Style.GREY_COLOR, fontSize: Style.FONT_SIZE_SMALL, textAlign: 'center' },
  bar: { flexDirection: 'row', gap: 2, height: 4, overflow: 'hidden', borderRadius: 2 },
  emptyBar: { backgroundColor: FAINT },
  heading: {
    alignSelf: 'flex-start',
    marginVertical: Style.GUTTER_X_SMALL,
    color: Style.WHITE_COLOR,
    fontSize: Style.FONT_SIZE,
  },
  event: {
    gap: Style.GUTTER_SMALL,
    paddingVertical: Style.GUTTER_SMALL,
    borderBottomWidth: 1,
    borderBottomColor: FAINT,
  },
  time: { minWidth: 40, color: Style.GREY_COLOR, fontSize: Style.FONT_SIZE_SMALLER },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: FAINT },
  eventText: { flexShrink: 1, color: Style.WHITE_COLOR, fontSize: Style.FONT_SIZE_SMALL },
});
