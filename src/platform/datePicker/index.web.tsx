import type { Ref } from 'react';
import { formatCalendarDate, parseCalendarDate } from '#/lib/calendarDate';
import type { DateWheelProps, OpenDateDialog } from './types';

export const openDateDialog: OpenDateDialog | undefined = undefined;

export function DateWheel({
  accessibilityLabel,
  focusRef,
  initial,
  locale,
  max,
  onChange,
  onSubmit,
}: DateWheelProps) {
  return (
    <input
      aria-label={accessibilityLabel}
      autoComplete="bday"
      defaultValue={formatCalendarDate(initial)}
      lang={locale}
      max={formatCalendarDate(max)}
      onChange={({ target }) =>
        onChange(target.validity.valid ? parseCalendarDate(target.value) : undefined)
      }
      onKeyDown={event => {
        if (event.key !== 'Enter') return;
        // The focus returns to the field's button, which the same key press would activate.
        event.preventDefault();
        onSubmit();
      }}
      ref={focusRef as Ref<HTMLInputElement>}
      style={{
        padding: 14,
        border: '1px solid rgba(255, 255, 255, 0.5)',
        borderRadius: 4,
        background: 'transparent',
        color: '#fff',
        colorScheme: 'dark',
        font: '18px system-ui, sans-serif',
      }}
      type="date"
    />
  );
}
