import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSelector } from 'react-redux';
import { dispatch } from '#/base/store';
import { ProgressiveImage } from '#/components/images/ProgressiveImage';
import { Touchable } from '#/components/Touchable';
import { getDuration } from '#/labels/dates/appDates';
import { LanguageSelectors } from '#/labels/language/selectors';
import { FlatList } from '#/platform/flatList';
import { LinearGradient } from '#/platform/gradient';
import { QORText } from '#/text/QORText';
import { Images } from '#/theme/images/Images';
import { getLineHeightMultiplierByLanguage } from '#/theme/lineHeights';
import { useRealm } from '#/theme/RealmContext';
import { Style } from '#/theme/Style';
import { useIsPanelBelow } from '../controls/useIsPanelBelow';
import { VideoActions } from '../video/actions';
import type { Chapter } from '../video/types';

interface AnnotationsProps {
  annotations?: readonly Chapter[];
  /** The sidebar is narrower than the panel below the video. */
  isSidebar?: boolean;
}

const SHADE = ['rgba(0, 0, 0, 0)', 'rgba(0, 0, 0, 0.75)'] as const;
const LINE_HEIGHT = 1.2;
const DOT_SIZE = 12;
/** Enough for hours. */
const TIME_MIN_WIDTH = 60;
/** Keeps a time close to its thumbnail on an upright tablet. */
const MAX_WIDTH = 640;

/** Beside the video the sidebar takes 45 % of the window, which on a small phone must also fit the time. */
function useSidebarThumbnailWidth() {
  const { width } = useWindowDimensions();
  const panelWidth = useIsPanelBelow() ? width : 0.45 * width;
  return Math.min(0.32 * width, panelWidth - 2 * Style.GUTTER - TIME_MIN_WIDTH);
}

/** The chapter's time, next to the timeline that connects all chapters. */
function TimeMark({ position }: { position: number }) {
  const fontFamily = useRealm()?.theme.fonts.secondaryBoldName;
  return (
    <View style={styles.timeColumn}>
      <QORText style={[styles.time, { fontFamily }]}>{getDuration(position)}</QORText>
      <View style={styles.line} />
      <View style={styles.dot} />
    </View>
  );
}

function ChapterThumbnail({ chapter, width }: { chapter: Chapter; width: number }) {
  const fontFamily = useRealm()?.theme.fonts.primaryName;
  const language = useSelector(LanguageSelectors.getLanguagePrefix);
  const multiplier = getLineHeightMultiplierByLanguage(language, LINE_HEIGHT);
  const height = (width * 9) / 16;
  return (
    <View style={[styles.image, { width, height }]}>
      <ProgressiveImage
        height={2 * height}
        placeholder={Images.videoPlaceholder}
        source={{ uri: chapter.thumbnail ?? undefined }}
        style={StyleSheet.absoluteFill}
        width={2 * width}
      />
      <LinearGradient colors={SHADE} pointerEvents="none" style={StyleSheet.absoluteFill} />
      <QORText
        numberOfLines={2}
        style={[
          styles.name,
          {
            fontFamily,
            fontSize: Style.FONT_SIZE_SMALL * Style.TITLE_SCALE,
            lineHeight: Style.FONT_SIZE * multiplier * Style.TITLE_SCALE,
          },
        ]}
      >
        {chapter.name}
      </QORText>
    </View>
  );
}

/** The video's chapters; pressing one seeks to it. */
export function Annotations({ annotations, isSidebar = false }: AnnotationsProps) {
  // The card size depends on a feature flag, which isn't a prop.
  'use no memo';
  const sidebarWidth = useSidebarThumbnailWidth();
  const width = isSidebar ? sidebarWidth : 0.8 * Style.BUCKET_CARD_WIDTH;
  return (
    <FlatList
      contentContainerStyle={styles.list}
      data={annotations}
      keyExtractor={({ position }) => String(position)}
      renderItem={({ item }) => (
        <Touchable
          activeOpacity={1}
          onPress={() => dispatch(VideoActions.seekTo(item.position))}
          style={styles.row}
        >
          <TimeMark position={item.position} />
          <ChapterThumbnail chapter={item} width={width} />
        </Touchable>
      )}
    />
  );
}

const styles = StyleSheet.create({
  list: { width: '100%', maxWidth: MAX_WIDTH, paddingTop: Style.GUTTER },
  row: { flexDirection: 'row', marginEnd: Style.GUTTER },
  timeColumn: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    marginEnd: Style.GUTTER,
    paddingTop: Style.GUTTER_X_SMALL,
  },
  time: { color: Style.WHITE_COLOR, fontSize: Style.FONT_SIZE_SMALLER, opacity: 0.7 },
  line: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    end: 0,
    width: 2,
    backgroundColor: 'rgba(255, 255, 255, 0.3)',
  },
  dot: {
    position: 'absolute',
    top: '50%',
    end: -5,
    width: DOT_SIZE,
    height: DOT_SIZE,
    borderRadius: DOT_SIZE / 2,
    backgroundColor: Style.WHITE_COLOR,
  },
  image: { marginVertical: Style.GUTTER_SMALL, overflow: 'hidden' },
  name: {
    position: 'absolute',
    start: Style.PADDING / 2,
    end: Style.PADDING / 2,
    bottom: Style.PADDING,
    color: Style.WHITE_COLOR,
  },
});
