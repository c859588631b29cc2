import { TestIDs } from '#/base/TestIDs';
import { callErrorAlert } from '#/components/alerts/alerts';
import { getDate } from '#/labels/dates/appDates';
import { getLabel } from '#/labels/getLabel';
import { formatCalendarDate, parseCalendarDate } from '#/lib/calendarDate';
import { showActionSheet } from '#/navigation/overlays';
import { openDateDialog } from '#/platform/datePicker';
import { keyboard } from '#/platform/keyboard';
import { ActionSheetDatePicker } from './ActionSheetDatePicker';
import { ChoiceField } from './ChoiceField';
import type { FieldProps } from './types';

function pickDate(title: string, value: string, onChange: (value: string) => void): void {
  if (!openDateDialog) {
    showActionSheet(ActionSheetDatePicker, { actionSheetTitle: title, onChange, value });
    return;
  }
  keyboard.dismiss();
  const today = new Date();
  openDateDialog({ initial: parseCalendarDate(value) ?? today, max: today }).then(
    date => date && onChange(formatCalendarDate(date)),
    error => callErrorAlert(error, 'register'),
  );
}

export function DatePicker({ field, onChange, onFocus }: FieldProps) {
  const title = getLabel(field.fieldLabel);
  const date = parseCalendarDate(field.value);
  return (
    <ChoiceField
      field={field}
      onChange={onChange}
      onPress={() => {
        onFocus?.();
        pickDate(title, field.value, value => onChange(field.fieldName, value));
      }}
      showClearButton
      testID={TestIDs.DATE_PICKER_SELECT_BUTTON}
      text={date ? getDate(date) : ''}
      textTestID={TestIDs.DATE_PICKER_VALUE}
      title={title}
    />
  );
}
