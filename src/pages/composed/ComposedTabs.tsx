import { ScrollView, StyleSheet, View } from 'react-native';
import { isTablet } from '#/base/deviceType';
import { Touchable } from '#/components/Touchable';
import { useRevealTab } from '#/components/tabs/useRevealTab';
import { ViewType } from '#/content/pageVocabulary';
import { haptics } from '#/platform/haptics';
import { QORText } from '#/text/QORText';
import { Style } from '#/theme/Style';
import type { CMSAction, CMSElement, ElementProps } from '#/uikit/elements/types';
import type { ElementText } from '#/uikit/elements/useElementText';
import { ElementType } from '#/uikit/elements/vocabulary';
import { useTheme } from '#/uikit/theme/ThemeProvider';
import { getAction, getAttributes, isElement } from '../engine/elements';
import { useContentView } from './ContentViewContext';
import { contentColumn } from './contentColumn';
import { getPageText } from './getPageText';

/** A page's tab strip. The selected tab is a prop of the screen. */
export function ComposedTabs({
  activeUnderlineColor,
  data,
  onAction,
}: ElementProps<{ activeUnderlineColor?: string }>) {
  const { colors, fonts } = useTheme();
  const { selectedTab, type } = useContentView();
  const { items = [] } = getAttributes<{ items: CMSElement[] }>(data);
  const tabs = items.filter(item => isElement(item) && item.$type !== ElementType.NULL);
  const { measureTab, reveal, scrollViewProps } = useRevealTab();

  const press = (index: number, action?: CMSAction) => {
    if (!action?.type) return;
    reveal(index);
    haptics.selection();
    onAction?.(action);
  };
  return (
    <View style={[styles.block, type === ViewType.GRID ? styles.wide : contentColumn]}>
      <ScrollView
        {...scrollViewProps}
        contentContainerStyle={styles.tabs}
        horizontal
        role="tablist"
        scrollEnabled={tabs.length > 1}
        showsHorizontalScrollIndicator={false}
        style={styles.strip}
      >
        {tabs.map((tab, index) => {
          const action = getAction(tab);
          const value = action?.data?.['tab'];
          const isSelected = value === selectedTab;
          return (
            <Touchable
              aria-selected={isSelected}
              hitSlop={HIT_SLOP}
              key={String(value ?? index)}
              onLayout={measureTab(index)}
              onPress={() => press(index, action)}
              role="tab"
              style={styles.tab}
              testID={`tab-${value}`}
            >
              <QORText
                allowTextTransform
                style={[
                  styles.caption,
                  { fontFamily: fonts.secondaryBoldName },
                  isSelected && styles.selected,
                ]}
              >
                {getPageText(getAttributes<ElementText>(tab))}
              </QORText>
              {isSelected && (
                <View
                  style={[
                    styles.underline,
                    { backgroundColor: activeUnderlineColor ?? colors.primary },
                  ]}
                />
              )}
            </Touchable>
          );
        })}
      </ScrollView>
    </View>
  );
}

const HIT_SLOP = { left: Style.GUTTER_SMALL, right: Style.GUTTER_SMALL };
/** On phones the strip scrolls to the screen's edges. */
const BLEED = isTablet ? 0 : Style.GUTTER;

const styles = StyleSheet.create({
  block: { marginVertical: Style.GUTTER_SMALL },
  // A grid spans the screen, and its tabs line up with its first card. They are the first element.
  wide: { width: '100%', marginTop: 0 },
  strip: { marginHorizontal: -BLEED },
  tabs: { flexGrow: 1, gap: 2 * Style.GUTTER_SMALL, paddingHorizontal: BLEED },
  tab: { minHeight: 44, justifyContent: 'center', paddingHorizontal: Style.GUTTER_XX_SMALL },
  caption: { color: Style.MEDIUM_GREY_COLOR, fontSize: Style.FONT_SIZE_SMALL },
  selected: { color: Style.WHITE_COLOR },
  underline: { position: 'absolute', start: 0, end: 0, bottom: 0, height: 4, borderRadius: 2 },
});
