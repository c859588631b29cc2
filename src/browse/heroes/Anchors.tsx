import { StyleSheet, View } from 'react-native';
import { AnimatedImage } from '#/components/images/AnimatedImage';
import { Touchable } from '#/components/Touchable';
import type { ContentId, Paging } from '#/content/types';
import { hexToRGBA } from '#/lib/colors/hexToRGBA';
import { FlatList } from '#/platform/flatList';
import { MouseScroll } from '#/platform/mouseScroll';
import { QORText } from '#/text/QORText';
import { useRealm } from '#/theme/RealmContext';
import { Style } from '#/theme/Style';

export interface Anchor {
  id: ContentId;
  title?: string;
  iconUrl?: string;
}

interface AnchorsProps {
  anchors?: readonly Anchor[];
  /** Receives the anchor's index in the full `anchors` array. */
  scrollTo: (id: ContentId, index: number) => void;
  paging?: Paging;
  onEndReached?: (lastSeen: Paging['lastSeen']) => void;
  /** Adds top padding for the top bar. */
  withSpacing?: boolean;
}

const MUTED = hexToRGBA(Style.WHITE_COLOR, 0.6);
const ICON_SIZE = 22;
/** Icons are requested at a higher resolution than their rendered size. */
const ICON_PIXELS = 60;

function AnchorButton({ anchor, onPress }: { anchor: Anchor; onPress: () => void }) {
  const fontFamily = useRealm()?.theme.fonts.secondaryName;
  const { title, iconUrl } = anchor;
  if (!title && !iconUrl) return null;
  return (
    <Touchable accessibilityLabel={title} onPress={onPress} style={styles.anchor}>
      {iconUrl ? (
        <AnimatedImage
          height={ICON_PIXELS}
          resizeMode="contain"
          source={{ uri: iconUrl }}
          style={styles.icon}
          tintColor={MUTED}
          width={ICON_PIXELS}
        />
      ) : (
        <View style={styles.icon} />
      )}
      <QORText ellipsizeMode="tail" numberOfLines={1} style={[styles.title, { fontFamily }]}>
        {title}
      </QORText>
    </Touchable>
  );
}

/** A row of shortcuts to content further down the page. */
export function Anchors({
  anchors = [],
  scrollTo,
  paging,
  onEndReached,
  withSpacing = true,
}: AnchorsProps) {
  if (!anchors.length) return null;
  return (
    <MouseScroll>
      <FlatList
        contentContainerStyle={[styles.content, withSpacing && styles.belowTopBar]}
        data={anchors}
        horizontal
        keyExtractor={({ id }) => String(id)}
        onEndReached={() => {
          if (paging?.moreDataAvailable) onEndReached?.(paging.lastSeen);
        }}
        renderItem={({ item, index }) => (
          <AnchorButton anchor={item} onPress={() => scrollTo(item.id, index)} />
        )}
        showsHorizontalScrollIndicator={false}
      />
    </MouseScroll>
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: Style.GUTTER_SMALL },
  belowTopBar: { paddingTop: Style.NAVI_BAR_HEIGHT },
  anchor: {
    minWidth: 85,
    // Room for names that start alike, such as two weight classes in German.
    maxWidth: 170,
    height: 75,
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingTop: Style.GUTTER,
    paddingBottom: Style.GUTTER_SMALL,
    paddingHorizontal: Style.GUTTER_X_SMALL,
  },
  icon: { width: ICON_SIZE, height: ICON_SIZE, marginBottom: Style.GUTTER_X_SMALL },
  title: { color: MUTED, fontSize: Style.FONT_SIZE_SMALLER },
});
