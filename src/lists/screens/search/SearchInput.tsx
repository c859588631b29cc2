import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, TextInput, type TextInputInstance, View } from 'react-native';
import { AnalyticsManager } from '#/analytics/AnalyticsManager';
import { SearchEvents } from '#/analytics/events';
import { isTablet } from '#/base/deviceType';
import { TestIDs } from '#/base/TestIDs';
import { ButtonIcon } from '#/browse/buttons/ButtonIcon';
import { Icon } from '#/components/images/Icon';
import { useDidUpdateEffect } from '#/components/useDidUpdateEffect';
import { getLabel, hasLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { Colors } from '#/lib/colors/Colors';
import { NavigationWrapper } from '#/navigation/NavigationWrapper';
import { keyboard } from '#/platform/keyboard';
import { textDirection } from '#/platform/textDirection';
import { useRealm } from '#/theme/RealmContext';
import { Style } from '#/theme/Style';
import { useSurfaceColor } from '#/theme/useSurfaceColor';

interface SearchInputProps {
  componentId: string;
  /** What the screen has searched, or is about to search as it opens. */
  query: string;
  shouldShowBackButton?: boolean;
  onSearch: (query: string) => void;
}

const DEBOUNCE = 300;
const HEIGHT = 44;
const ICON_SIZE = 16;
const BACK_ICON_SIZE = 20;

function getPlaceholder(): string {
  const isShort = !isTablet && hasLabel(LABELS.searchShortPlaceholder);
  return getLabel(isShort ? LABELS.searchShortPlaceholder : LABELS.search);
}

/** The search box. It searches once the user pauses typing. */
export function SearchInput({
  componentId,
  query,
  shouldShowBackButton = false,
  onSearch,
}: SearchInputProps) {
  const fontFamily = useRealm()?.theme.fonts.secondaryName;
  const backgroundColor = useSurfaceColor();
  const field = useRef<TextInputInstance>(null);
  const [text, setText] = useState(query);
  // Undefined while the initial text has yet to be searched.
  const lastSearched = useRef(text ? undefined : text);

  const search = useEffectEvent(() => {
    if (text === lastSearched.current) return;
    lastSearched.current = text;
    if (text) AnalyticsManager.track(SearchEvents.QUERY, { keyword: text });
    onSearch(text);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: each change restarts the wait.
  useEffect(() => {
    const timer = setTimeout(() => search(), DEBOUNCE);
    return () => clearTimeout(timer);
  }, [text]);
  // A purge resets the search.
  useDidUpdateEffect(() => {
    if (query === lastSearched.current) return;
    lastSearched.current = query;
    setText(query);
  }, [query]);

  function goBack() {
    keyboard.dismiss();
    NavigationWrapper.withBackwardsNavigation().pop(componentId);
  }

  function clear() {
    setText('');
    field.current?.focus();
  }

  return (
    <View style={[styles.bar, shouldShowBackButton && styles.barWithBackButton]}>
      {shouldShowBackButton && (
        <ButtonIcon
          accessibilityLabel={getLabel(LABELS.goBack)}
          fill={Style.WHITE_COLOR}
          height={BACK_ICON_SIZE}
          icon="ArrowLeft"
          onPress={goBack}
          style={styles.button}
          testID={TestIDs.BACK_BUTTON}
          width={BACK_ICON_SIZE}
        />
      )}
      <View style={[styles.box, { backgroundColor }]}>
        <Icon
          fill={Colors.GREY}
          height={ICON_SIZE}
          icon="Search"
          style={styles.icon}
          width={ICON_SIZE}
        />
        <TextInput
          accessibilityLabel={getLabel(LABELS.search)}
          allowFontScaling={false}
          autoCapitalize="none"
          autoCorrect={false}
          enterKeyHint="search"
          keyboardAppearance="dark"
          onChangeText={setText}
          placeholder={getPlaceholder()}
          placeholderTextColor={Colors.GREY}
          ref={field}
          role="searchbox"
          style={[styles.field, { fontFamily, textAlign: textDirection.isRTL ? 'right' : 'left' }]}
          testID={TestIDs.SEARCH_BAR_FIELD}
          value={text}
        />
        {!!text && (
          <ButtonIcon
            accessibilityLabel={getLabel(LABELS.clear)}
            height={12}
            icon="Close"
            onPress={clear}
            style={[styles.button, styles.clear]}
            testID={TestIDs.ERASE_TEXT_BUTTON}
            width={12}
          />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    paddingVertical: Style.GUTTER_SMALL,
    paddingStart: Style.CONTENT_PADDING,
    paddingEnd: Style.CONTENT_PADDING,
  },
  barWithBackButton: { paddingStart: Style.GUTTER_XX_SMALL },
  button: { width: HEIGHT, height: HEIGHT, alignItems: 'center', justifyContent: 'center' },
  box: { flex: 1, justifyContent: 'center', borderRadius: 6 },
  icon: { position: 'absolute', start: Style.GUTTER_SMALL, padding: 0, pointerEvents: 'none' },
  field: {
    height: HEIGHT,
    paddingHorizontal: HEIGHT - Style.GUTTER_XX_SMALL,
    borderRadius: 6,
    color: Style.WHITE_COLOR,
    fontSize: Style.FONT_SIZE_SMALL,
  },
  clear: { position: 'absolute', end: 0 },
});
