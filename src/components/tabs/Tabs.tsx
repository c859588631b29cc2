import { Children, isValidElement, type ReactElement, type ReactNode, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { getLabel } from '#/labels/getLabel';
import type { Opacities } from '#/lib/colors/gradientFrom';
import { haptics } from '#/platform/haptics';
import { ButtonType } from '#/uikit/buttons/ButtonType';
import { ImageGradient } from '../ImageGradient';
import { StyledButton } from '../StyledButton';
import type { TabItem, TabItemProps } from './TabItem';
import { TabLabel } from './TabLabel';
import type { TabStyles } from './tabStyles';
import { useRevealTab } from './useRevealTab';

interface TabsProps {
  /** `TabItem` elements; falsy children are skipped. */
  children?: ReactNode;
  /** Read on mount only. */
  defaultTabIndex?: number;
  onTabChange?: (index: number) => void;
  hideTabBar?: boolean;
  centerTabs?: boolean;
  /** Fades the ends of the row into the background. */
  showSideGradients?: boolean;
  /** "pill" renders pills; anything else renders underlined labels. */
  tabButtonStyle?: string;
  /** From `buildTabStyle` or `buildTabPillStyle`. */
  styles?: TabStyles;
}

const SIDE_FADE: Opacities = [0, 0.55, 1];

function getTabLabel({ customLabel, label }: TabItemProps): string {
  return customLabel || getLabel(label) || getLabel('labelRequired');
}

/** A tab bar above the selected tab's content. */
export function Tabs({
  children,
  defaultTabIndex = 0,
  onTabChange,
  hideTabBar = false,
  centerTabs = false,
  showSideGradients = false,
  tabButtonStyle,
  styles: look = {},
}: TabsProps) {
  const [selected, setSelected] = useState(defaultTabIndex);
  const [hasMoved, setMoved] = useState(false);
  const tabs = Children.toArray(children).filter(
    (tab): tab is ReactElement<TabItemProps, typeof TabItem> => isValidElement(tab),
  );
  const hasSeveral = tabs.length > 1;
  const { measureTab, reveal, scrollViewProps } = useRevealTab();

  const select = (index: number) => {
    reveal(index);
    if (index === selected) return;
    haptics.selection();
    setSelected(index);
    setMoved(true);
    onTabChange?.(index);
  };

  /** Hidden underlines sit on the side facing the selected tab; initially all on the left. */
  const getLinePosition = (index: number) => {
    if (index === selected) return 0;
    return hasMoved && index < selected ? 1 : -1;
  };

  const renderTab = ({ key, props: tab }: ReactElement<TabItemProps>, index: number) => {
    const text = getTabLabel(tab);
    const style = [look.headerItemContainer, index === 0 && look.headerItemContainerFirst];
    if (tabButtonStyle === 'pill') {
      return (
        <View key={key} onLayout={measureTab(index)} style={style}>
          <StyledButton
            isSelected={index === selected}
            onPress={() => select(index)}
            text={text}
            type={ButtonType.PILL}
          />
        </View>
      );
    }
    return (
      <TabLabel
        key={key}
        look={look}
        onLayout={measureTab(index)}
        onPress={() => select(index)}
        position={getLinePosition(index)}
        style={style}
        testID={tab.testID}
        text={text}
      />
    );
  };

  return (
    <>
      {!hideTabBar && (
        <View style={look.headerScrollViewContainer}>
          <ScrollView
            {...scrollViewProps}
            contentContainerStyle={[
              look.headerScrollViewContentContainer,
              centerTabs && look.centeredHeaderScrollView,
            ]}
            horizontal
            role={tabButtonStyle === 'pill' ? undefined : 'tablist'}
            scrollEnabled={hasSeveral}
            showsHorizontalScrollIndicator={false}
            style={[styles.row, look.header]}
          >
            {tabs.map(renderTab)}
          </ScrollView>
          {showSideGradients && hasSeveral && (
            <ImageGradient
              gradientLeft
              gradientLeftStyle={look.gradient}
              gradientRight
              gradientRightStyle={look.gradient}
              opacity={SIDE_FADE}
            />
          )}
        </View>
      )}
      <View style={styles.content}>{tabs[selected]?.props.children}</View>
    </>
  );
}

const styles = StyleSheet.create({ row: { flexGrow: 0 }, content: { flex: 1 } });
