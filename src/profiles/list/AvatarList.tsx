import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { isTablet } from '#/base/deviceType';
import { FadeAnimation } from '#/components/animations/FadeAnimation';
import { gradientFrom } from '#/lib/colors/gradientFrom';
import { LinearGradient } from '#/platform/gradient';
import { useSafeAreaInsets } from '#/platform/safeArea';
import { TranslationAnimation } from '#/profiles/avatar/TranslationAnimation';
import { useRealm } from '#/theme/RealmContext';
import { Style } from '#/theme/Style';

interface AvatarListProps<Item> {
  data: readonly Item[];
  keyExtractor: (item: Item) => string;
  renderItem: (item: Item, index: number) => ReactNode;
  header?: ReactNode;
  footer?: ReactNode;
  /** Shown in place of an empty grid. */
  placeholder?: ReactNode;
}

const CELL_WIDTH = 1.35 * Style.AVATAR_SIZE;
/** Tablets are mostly in landscape, where two columns would scroll for no reason. */
const COLUMNS = isTablet ? 5 : 2;

/** A grid of avatars over a diagonal glow in the theme's primary colour. */
export function AvatarList<Item>({
  data,
  keyExtractor,
  renderItem,
  header,
  footer,
  placeholder,
}: AvatarListProps<Item>) {
  const { top, bottom } = useSafeAreaInsets();
  const primary = useRealm()?.theme.colors.primary ?? Style.BLACK_COLOR;
  return (
    <>
      <LinearGradient
        colors={gradientFrom(primary, [0.05, 0.15, 0.4, 0.15, 0.05])}
        end={{ x: 0, y: 0 }}
        pointerEvents="none"
        start={{ x: 1, y: 1.1 }}
        style={StyleSheet.absoluteFill}
      />
      <ScrollView
        contentContainerStyle={[
          styles.content,
          { paddingTop: top + Style.SCREEN_PADDING_TOP, paddingBottom: bottom + Style.GUTTER_BIG },
        ]}
      >
        {header}
        {data.length === 0 && placeholder}
        <View style={styles.grid}>
          {data.map((item, index) => (
            <TranslationAnimation key={keyExtractor(item)} style={styles.cell} y={8}>
              <FadeAnimation>{renderItem(item, index)}</FadeAnimation>
            </TranslationAnimation>
          ))}
        </View>
        {footer}
      </ScrollView>
    </>
  );
}

const styles = StyleSheet.create({
  content: {
    flexGrow: 1,
    justifyContent: 'center',
    alignItems: 'center',
  },
  grid: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    width: '100%',
    // One spare point, so that rounding never wraps a full row.
    maxWidth: COLUMNS * CELL_WIDTH + 1,
  },
  cell: {
    width: CELL_WIDTH,
    alignItems: 'center',
    marginBottom: Style.GUTTER + Style.GUTTER_XX_SMALL,
  },
});
