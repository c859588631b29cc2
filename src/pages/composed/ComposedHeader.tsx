import { StyleSheet, View } from 'react-native';
import { TestIDs } from '#/base/TestIDs';
import { ButtonIcon } from '#/browse/buttons/ButtonIcon';
import { ButtonIconWithText } from '#/browse/buttons/ButtonIconWithText';
import { ViewType } from '#/content/pageVocabulary';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { showActionSheet } from '#/navigation/overlays';
import { Style } from '#/theme/Style';
import type { FilterState } from '#/uikit/context/ComponentsContext';
import type { CMSElement } from '#/uikit/elements/types';
import { ElementType } from '#/uikit/elements/vocabulary';
import type { PageManager } from '../engine/PageManager';
import type { LayoutProps } from '../engine/types';
import { CMSActionSheet } from './CMSActionSheet';
import { CMSFilters } from './CMSFilters';
import { useContentView } from './ContentViewContext';

export interface ComposedHeaderProps extends Pick<LayoutProps, 'zone'> {
  /** The page's view type. */
  type?: string;
  /** The page's sidebar elements; the filter and sort lists get a button here. */
  sidebarItems?: readonly CMSElement[];
  pageManager?: PageManager;
  filterState: FilterState;
  setFilterState: (filterState: FilterState) => void;
  isInlineVariant?: boolean;
  isUpdating?: boolean;
}

interface TitleAttributes {
  dynamicLabel?: string;
  text?: string;
  label?: string;
}

interface SidebarAttributes {
  options?: { isVisible?: boolean }[];
  hasActiveFilters?: boolean;
  title?: CMSElement<TitleAttributes>;
}

interface IconsProps {
  items: readonly CMSElement[];
  open: (item: CMSElement) => void;
}

const ICON_SIZE = 24;
const ICON_PADDING = 8;

/** The two sidebar element types that have a button. */
const BUTTONS = {
  [ElementType.FILTER_LIST]: {
    icon: 'Filter',
    label: LABELS.filter,
    name: 'FILTER_LIST_BUTTON',
    testID: TestIDs.SEARCH_FILTER_TOGGLE,
  },
  [ElementType.SORT_LIST]: {
    icon: 'Sort',
    label: LABELS.sort,
    name: 'SORT_LIST_BUTTON',
    testID: TestIDs.SEARCH_SORT_TOGGLE,
  },
} as const;

const hasButton = (type: string): type is keyof typeof BUTTONS => Object.hasOwn(BUTTONS, type);

const getAttributes = ({ attributes = {} }: CMSElement) => attributes as SidebarAttributes;

export function LegacyHeaderIcons({ items, open }: IconsProps) {
  return items.map((item, index) => {
    if (!hasButton(item.$type)) return null;
    const { icon, label, name, testID } = BUTTONS[item.$type];
    const isFilter = item.$type === ElementType.FILTER_LIST;
    return (
      <ButtonIcon
        accessibilityLabel={getLabel(label)}
        icon={icon}
        // biome-ignore lint/suspicious/noArrayIndexKey: elements have no ids.
        key={`${name}_${index}`}
        onPress={() => open(item)}
        showIndicator={isFilter && getAttributes(item).hasActiveFilters}
        testID={testID}
      />
    );
  });
}

/** Resolves an element's title to its display string. */
export function resolveTitleText(title?: CMSElement<TitleAttributes>): string {
  const { dynamicLabel, text, label } = title?.attributes ?? {};
  if (dynamicLabel) return getLabel(dynamicLabel);
  return text || getLabel(label);
}

function InlineIcon({ item, open }: { item: CMSElement } & Pick<IconsProps, 'open'>) {
  if (!hasButton(item.$type)) return null;
  const { icon, label, testID } = BUTTONS[item.$type];
  return (
    <ButtonIconWithText
      accessibilityLabel={getLabel(label)}
      adjustsFontSizeToFit
      fill={Style.WHITE_COLOR}
      height={ICON_SIZE}
      icon={icon}
      numberOfLines={1}
      onPress={() => open(item)}
      style={styles.inlineButton}
      testID={testID}
      textBefore={resolveTitleText(getAttributes(item).title)}
      width={ICON_SIZE}
    />
  );
}

/** One button per kind, shown only if it has options. */
function InlineHeaderIcons({ items, open }: IconsProps) {
  const filter = items.findLast(
    item =>
      item.$type === ElementType.FILTER_LIST &&
      getAttributes(item).options?.some(({ isVisible }) => isVisible),
  );
  const sort = items.findLast(
    item => item.$type === ElementType.SORT_LIST && getAttributes(item).options?.length,
  );
  return (
    <View style={styles.inlineRow}>
      <View style={[styles.half, styles.atStart]}>
        {sort && <InlineIcon item={sort} open={open} />}
      </View>
      <View style={[styles.half, styles.atEnd]}>
        {filter && <InlineIcon item={filter} open={open} />}
      </View>
    </View>
  );
}

/** The header above a grid or search results, with the filter and sort buttons. */
export function ComposedHeader({
  type,
  zone,
  sidebarItems = [],
  pageManager,
  filterState,
  setFilterState,
  isInlineVariant = false,
  isUpdating = false,
}: ComposedHeaderProps) {
  const { initialAvailableFacets } = useContentView();

  const open = (item: CMSElement) =>
    showActionSheet(CMSActionSheet, {
      MappedComponent: CMSFilters,
      mappedProps: {
        filter: pageManager?.build(item, { key: `filter-${item.$type}` }),
        filterState,
        initialAvailableFacets,
        setFilterState,
        type,
      },
    });

  const renderFirst = () => {
    if (type === ViewType.SEARCH) return zone('header');
    if (type === ViewType.GRID && isInlineVariant) return zone('gridNavigation');
    return <View style={styles.space} />;
  };
  return (
    <>
      <View style={[styles.row, !isInlineVariant && styles.paddedRow]}>
        {renderFirst()}
        {!isInlineVariant && <LegacyHeaderIcons items={sidebarItems} open={open} />}
      </View>
      {isInlineVariant && !isUpdating && <InlineHeaderIcons items={sidebarItems} open={open} />}
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: Style.GUTTER_SMALL },
  paddedRow: {
    paddingHorizontal: Style.CONTENT_PADDING,
    paddingVertical: Style.GUTTER_SMALL,
  },
  space: { flex: 1 },
  inlineRow: {
    flexDirection: 'row',
    marginBottom: Style.HEADER_MARGIN_BOTTOM,
    paddingHorizontal: Style.CONTENT_PADDING,
  },
  half: { flex: 1 },
  atStart: { alignItems: 'flex-start' },
  atEnd: { alignItems: 'flex-end' },
  inlineButton: { paddingVertical: ICON_PADDING },
});
