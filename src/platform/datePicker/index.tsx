import { useState } from 'react';
import { Platform } from 'react-native';
import type { DateWheelProps, OpenDateDialog } from './types';

/** Loaded on first use: on Android the package throws at import if its native module is missing. */
const loadPicker = (): typeof import('@react-native-community/datetimepicker') =>
  require('@react-native-community/datetimepicker');

const openAndroidDialog: OpenDateDialog = ({ initial, max }) =>
  new Promise((resolve, reject) => {
    loadPicker().DateTimePickerAndroid.open({
      display: 'spinner',
      maximumDate: max,
      mode: 'date',
      onDismiss: () => resolve(undefined),
      onError: reject,
      onValueChange: (_event, date) => resolve(date),
      value: initial,
    });
  });

/** Defined where the picker is a system dialog, which can't be embedded as a `DateWheel`. */
export const openDateDialog = Platform.OS === 'android' ? openAndroidDialog : undefined;

export function DateWheel({ accessibilityLabel, initial, locale, max, onChange }: DateWheelProps) {
  const [value, setValue] = useState(initial);
  const DateTimePicker = loadPicker().default;
  return (
    <DateTimePicker
      accessibilityLabel={accessibilityLabel}
      display="spinner"
      locale={locale}
      maximumDate={max}
      mode="date"
      onValueChange={(_event, date) => {
        setValue(date);
        onChange(date);
      }}
      style={{ alignSelf: 'center' }}
      themeVariant="dark"
      value={value}
    />
  );
}
