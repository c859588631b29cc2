import { ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { ContentTag } from '#/components/badges/ContentTag';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { darken } from '#/lib/colors/darken';
import { Style } from '#/theme/Style';

interface TaglineProps {
  data: readonly string[];
  scrollEnabled?: boolean;
  /** Fills the available width instead of fitting the tags. */
  fullWidth?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  importantForAccessibility?: 'auto' | 'yes' | 'no' | 'no-hide-descendants';
}

/** Tags come from the API and may or may not be translated. */
const isLive = (text: string) =>
  text.toLowerCase() === 'live' || text.toLowerCase() === getLabel(LABELS.live).toLowerCase();

/** A row of small tags that scrolls horizontally to the edge of the screen. */
export function Tagline({
  data,
  scrollEnabled,
  fullWidth = true,
  containerStyle,
  importantForAccessibility = 'yes',
}: TaglineProps) {
  return (
    <View importantForAccessibility={importantForAccessibility} style={styles.row}>
      <ScrollView
        horizontal
        scrollEnabled={scrollEnabled}
        style={[fullWidth ? styles.wide : styles.narrow, containerStyle]}
      >
        {data.map((text, index) => (
          <ContentTag
            containerStyle={[styles.tag, isLive(text) && styles.live]}
            isLast={index === data.length - 1}
            key={text}
            text={text}
            textStyle={isLive(text) && styles.liveText}
          />
        ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    marginStart: -Style.CONTENT_PADDING,
    paddingStart: Style.CONTENT_PADDING,
    overflow: 'visible',
  },
  wide: { width: '100%' },
  narrow: { flexGrow: 0 },
  tag: {
    paddingHorizontal: Style.FONT_SIZE_SMALLER,
    paddingVertical: Style.FONT_SIZE_SMALLER / 3,
    borderRadius: 3,
  },
  // As on cards: slightly darker than the error colour, for contrast with white text.
  live: { backgroundColor: darken(Style.ERROR_COLOR, 0.1) },
  liveText: { color: Style.WHITE_COLOR },
});
