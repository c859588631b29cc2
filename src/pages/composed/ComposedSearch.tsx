import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { TestIDs } from '#/base/TestIDs';
import { ButtonIcon } from '#/browse/buttons/ButtonIcon';
import { Icon } from '#/components/images/Icon';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { Colors } from '#/lib/colors/Colors';
import { textDirection } from '#/platform/textDirection';
import { MAX_FONT_SCALE } from '#/text/FontScaleContext';
import { Style } from '#/theme/Style';
import { useSurfaceColor } from '#/theme/useSurfaceColor';
import type { CMSAction, ElementProps } from '#/uikit/elements/types';
import { ActionType } from '#/uikit/elements/vocabulary';
import { useTheme } from '#/uikit/theme/ThemeProvider';
import { getQueryValues } from '../handlers/pageUrls';
import { getPageText } from './getPageText';

type ComposedSearchProps = ElementProps<{
  action?: CMSAction<{ url?: string }>;
  placeholder?: string;
  placeholderLabel?: string;
}>;

const DEBOUNCE = 300;
const ICON_SIZE = 16;

/** The search box. It searches once the user pauses typing. */
export function ComposedSearch({
  action,
  onAction,
  placeholder,
  placeholderLabel,
}: ComposedSearchProps) {
  const { fonts } = useTheme();
  const backgroundColor = useSurfaceColor();
  const [text, setText] = useState(() => getQueryValues(action?.data?.url, 'query')[0] ?? '');
  const lastQuery = useRef(text);

  const search = (query: string) => {
    if (query === lastQuery.current) return;
    lastQuery.current = query;
    onAction?.({ type: ActionType.SEARCH, data: { ...action?.data, query } });
  };
  // The timer depends on the text alone, so it survives the arrival of earlier results.
  const searchForText = useEffectEvent(search);
  useEffect(() => {
    const timer = setTimeout(() => searchForText(text), DEBOUNCE);
    return () => clearTimeout(timer);
  }, [text]);

  const clear = () => {
    setText('');
    search('');
  };
  return (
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
        autoCapitalize="none"
        autoCorrect={false}
        enterKeyHint="search"
        keyboardAppearance="dark"
        maxFontSizeMultiplier={MAX_FONT_SCALE}
        onChangeText={setText}
        placeholder={getPageText({ label: placeholderLabel, text: placeholder })}
        placeholderTextColor={Colors.GREY}
        role="searchbox"
        style={[
          styles.field,
          !!text && { paddingEnd: SIDE },
          { fontFamily: fonts.secondaryName, textAlign: textDirection.isRTL ? 'right' : 'left' },
        ]}
        testID={TestIDs.SEARCH_BAR_FIELD}
        value={text}
      />
      {!!text && (
        <ButtonIcon
          accessibilityLabel={getLabel(LABELS.clearSearch)}
          height={ICON_SIZE}
          icon="Clear"
          onPress={clear}
          style={styles.clear}
          testID={TestIDs.SEARCH_CLEAR}
          width={ICON_SIZE}
        />
      )}
    </View>
  );
}

const SIDE = 40;

const styles = StyleSheet.create({
  box: { flex: 1, justifyContent: 'center', borderRadius: 6 },
  icon: { position: 'absolute', start: Style.GUTTER_SMALL, padding: 0, pointerEvents: 'none' },
  field: {
    minHeight: 44,
    paddingStart: SIDE,
    paddingEnd: Style.GUTTER_X_SMALL,
    borderRadius: 6,
    color: Style.WHITE_COLOR,
    fontSize: Style.FONT_SIZE_SMALL,
  },
  clear: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    end: 0,
    width: SIDE,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
