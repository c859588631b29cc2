import { type Ref, useState } from 'react';
import { FlatList, StyleSheet, useWindowDimensions, View, type ViewInstance } from 'react-native';
import { TestIDs } from '#/base/TestIDs';
import { Icon } from '#/components/images/Icon';
import { NoResults } from '#/components/NoResults';
import { QORTextInput } from '#/components/QORTextInput';
import { Touchable } from '#/components/Touchable';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { hexToRGBA } from '#/lib/colors/hexToRGBA';
import { removeAccents } from '#/lib/removeAccents';
import { PullScrollView } from '#/platform/pullDown/PullScrollView';
import { useSafeAreaInsets } from '#/platform/safeArea';
import { QORText } from '#/text/QORText';
import { useRealm } from '#/theme/RealmContext';
import { Style } from '#/theme/Style';
import { useSurfaceColor } from '#/theme/useSurfaceColor';
import type { SheetProps } from './types';

export interface SelectionOption<Value = unknown> {
  label: string;
  value: Value;
  description?: string;
}

export interface ActionSheetSelectionOptions {
  options?: SelectionOption[];
  /** The option whose value is strictly equal to this is selected. */
  value?: unknown;
  /** Shown inside the sheet, above the list. */
  title?: string;
  enableSearchBar?: boolean;
  /** Called with the selection after the sheet has closed. */
  onChange?: (option: SelectionOption) => void;
  /** Called with the selection immediately. */
  resolve?: (option: SelectionOption) => void;
  onEndReached?: () => void;
}

type ActionSheetSelectionProps = ActionSheetSelectionOptions &
  Pick<SheetProps, 'accessibilityLabel' | 'dismiss' | 'focusTargetRef' | 'onScrollY'>;

const STILL_ROWS = 4;
const ROW_HEIGHT = 52;
const SEARCH_LENGTH = 64;
const LIST_HEIGHT_RATIO = 0.7;
const LIST_HEIGHT_RATIO_WITH_SEARCH = 0.35;
/** The keyboard and the rest of the sheet, on a phone. */
const SPACE_WITH_SEARCH = 460;

/** With a search bar, the list leaves room for the keyboard. */
const getListHeight = (windowHeight: number, hasSearch: boolean): number =>
  hasSearch
    ? Math.min(
        windowHeight * LIST_HEIGHT_RATIO_WITH_SEARCH,
        Math.max(windowHeight - SPACE_WITH_SEARCH, 2 * ROW_HEIGHT),
      )
    : windowHeight * LIST_HEIGHT_RATIO;

const softWhite = hexToRGBA(Style.WHITE_COLOR, 0.7);

const toSearchable = (text: string): string => removeAccents(text).toLowerCase();

function OptionRow({
  option,
  isSelected,
  onPress,
  focusRef,
  testID,
}: {
  option: SelectionOption;
  isSelected: boolean;
  onPress(): void;
  focusRef?: Ref<ViewInstance>;
  testID: string;
}) {
  const fonts = useRealm()?.theme.fonts;
  return (
    <Touchable
      accessibilityHint={option.description}
      accessibilityLabel={option.label}
      aria-checked={isSelected}
      onPress={onPress}
      ref={focusRef}
      role="radio"
      style={styles.row}
      testID={testID}
    >
      <View style={styles.texts}>
        <QORText style={[styles.label, { fontFamily: fonts?.primaryName }]}>{option.label}</QORText>
        {!!option.description && (
          <QORText style={[styles.description, { fontFamily: fonts?.secondaryName }]}>
            {option.description}
          </QORText>
        )}
      </View>
      {isSelected && <Icon icon="Tick" width={Style.ICON_SIZE_S} height={Style.ICON_SIZE_S} />}
    </Touchable>
  );
}

function SearchBar({ onChangeText }: { onChangeText(text: string): void }) {
  return (
    <View style={styles.searchBar}>
      <Icon icon="Search" width={Style.ICON_SIZE_S} height={Style.ICON_SIZE_S} />
      <View style={styles.searchField}>
        <QORTextInput
          accessibilityLabel={getLabel(LABELS.search)}
          autoFocus
          containerStyle={styles.borderless}
          maxLength={SEARCH_LENGTH}
          onChangeText={onChangeText}
          placeholder={getLabel(LABELS.search)}
          showClearButton
        />
      </View>
    </View>
  );
}

/** A single-select list with a check mark on the current option. */
export function ActionSheetSelection({
  options = [],
  value,
  title,
  enableSearchBar = false,
  onChange,
  resolve,
  onEndReached,
  accessibilityLabel,
  dismiss,
  focusTargetRef,
  onScrollY,
}: ActionSheetSelectionProps) {
  const fonts = useRealm()?.theme.fonts;
  const backgroundColor = useSurfaceColor();
  const { bottom } = useSafeAreaInsets();
  const window = useWindowDimensions();
  const [searchText, setSearchText] = useState('');
  const wanted = toSearchable(searchText);
  const listed = options.filter(({ label }) => label && toSearchable(label).includes(wanted));

  const choose = (option: SelectionOption) => {
    resolve?.(option);
    dismiss(() => onChange?.(option));
  };

  return (
    <View
      style={[
        styles.selection,
        { backgroundColor, paddingBottom: Math.max(bottom, Style.GUTTER_SMALL) },
      ]}
    >
      {!!title && (
        <QORText role="heading" style={[styles.title, { fontFamily: fonts?.secondaryBoldName }]}>
          {title}
        </QORText>
      )}
      {listed.length > 0 ? (
        <FlatList
          accessibilityLabel={title ?? accessibilityLabel}
          data={listed}
          extraData={value}
          keyboardShouldPersistTaps="always"
          keyExtractor={(option, index) => `${option.value}-${index}`}
          onEndReached={onEndReached}
          onScroll={({ nativeEvent }) => onScrollY(nativeEvent.contentOffset.y)}
          renderItem={({ item: option, index }) => (
            <OptionRow
              focusRef={option.value === value ? focusTargetRef : undefined}
              isSelected={option.value === value}
              onPress={() => choose(option)}
              option={option}
              testID={`${TestIDs.ACTION_SHEET_SELECTION_ITEM}_${index}`}
            />
          )}
          renderScrollComponent={props => <PullScrollView {...props} />}
          role="radiogroup"
          scrollEnabled={options.length > STILL_ROWS}
          scrollEventThrottle={16}
          style={{ flexGrow: 0, maxHeight: getListHeight(window.height, enableSearchBar) }}
          testID={TestIDs.ACTION_SHEET_SELECTION_LIST}
        />
      ) : (
        // Searching options that are already loaded works offline too.
        <NoResults
          icon="Search"
          isFullScreen={false}
          showDownloads={options.length === 0}
          showOffline={options.length === 0}
          title={LABELS.noResults}
        />
      )}
      {enableSearchBar && <SearchBar onChangeText={setSearchText} />}
    </View>
  );
}

const styles = StyleSheet.create({
  selection: {
    flexShrink: 1,
    minHeight: 150,
  },
  title: {
    paddingHorizontal: Style.ACTION_SHEET_PADDING,
    paddingVertical: Style.GUTTER_SMALL,
    color: softWhite,
    fontSize: Style.FONT_SIZE,
    textAlign: 'center',
  },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: ROW_HEIGHT,
    gap: Style.GUTTER_SMALL,
    paddingHorizontal: Style.ACTION_SHEET_PADDING,
    paddingVertical: Style.GUTTER_SMALL,
  },
  texts: { flex: 1, gap: Style.GUTTER_XX_SMALL },
  label: { color: Style.LIGHT_MEDIUM_GREY_COLOR, fontSize: Style.FONT_SIZE },
  description: { color: softWhite, fontSize: Style.FONT_SIZE_SMALL },
  searchBar: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: Style.ACTION_SHEET_PADDING,
    paddingTop: Style.GUTTER_X_SMALL,
    borderTopWidth: 2,
    borderTopColor: hexToRGBA(Style.GREY_COLOR, 0.5),
  },
  searchField: { flex: 1 },
  borderless: { borderWidth: 0 },
});
