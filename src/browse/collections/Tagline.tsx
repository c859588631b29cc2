import { ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { ContentTag } from '#/components/badges/ContentTag';
import { Style } from '#/components/Style';

interface TaglineProps {
  data: readonly string[];
  scrollEnabled?: boolean;
  /** Takes the whole width; else only as much as the tags need. */
  fullWidth?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  importantForAccessibility?: 'auto' | 'yes' | 'no' | 'no-hide-descendants';
}

/** A line of small tags, which scrolls out under the edge of the screen. */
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
            containerStyle={styles.tag}
            isLast={index === data.length - 1}
            key={text}
            text={text}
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
});
