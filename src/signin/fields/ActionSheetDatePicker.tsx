import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { TestIDs } from '#/base/TestIDs';
import type { SheetProps } from '#/components/sheets/types';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { LanguageSelectors } from '#/labels/language/selectors';
import { formatCalendarDate, parseCalendarDate } from '#/lib/calendarDate';
import { DateWheel } from '#/platform/datePicker';
import { useSafeAreaInsets } from '#/platform/safeArea';
import { AuthenticationButton } from '#/signin/frame/AuthenticationButton';
import { Style } from '#/theme/Style';
import { useSurfaceColor } from '#/theme/useSurfaceColor';

interface ActionSheetDatePickerProps
  extends Pick<SheetProps, 'accessibilityLabel' | 'dismiss' | 'focusTargetRef'> {
  /** "YYYY-MM-DD", or empty for today. */
  value: string;
  onChange(value: string): void;
}

export function ActionSheetDatePicker({
  accessibilityLabel,
  dismiss,
  focusTargetRef,
  onChange,
  value,
}: ActionSheetDatePickerProps) {
  const backgroundColor = useSurfaceColor();
  const paddingBottom = Math.max(useSafeAreaInsets().bottom, Style.GUTTER_SMALL);
  const locale = useSelector(LanguageSelectors.getLanguage).replace('_', '-');
  const [today] = useState(() => new Date());
  const initial = parseCalendarDate(value) ?? today;
  const [date, setDate] = useState<Date | undefined>(initial);
  const select = () => {
    if (date) dismiss(() => onChange(formatCalendarDate(date)));
  };
  return (
    <View style={[styles.content, { backgroundColor, paddingBottom }]}>
      <DateWheel
        accessibilityLabel={accessibilityLabel}
        focusRef={focusTargetRef}
        initial={initial}
        locale={locale}
        max={today}
        onChange={setDate}
        onSubmit={select}
      />
      <AuthenticationButton
        disabled={!date}
        onPress={select}
        testID={TestIDs.DATE_PICKER_SELECT_BUTTON}
        text={getLabel(LABELS.select)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  content: { gap: Style.PADDING, padding: Style.ACTION_SHEET_PADDING },
});
