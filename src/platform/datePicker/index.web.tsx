import { formatCalendarDate, parseCalendarDate } from '#/lib/calendarDate';
import type { DateWheelProps, OpenDateDialog } from './types';

export const openDateDialog: OpenDateDialog | undefined = undefined;

export function DateWheel({
  accessibilityLabel,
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
      // biome-ignore lint/a11y/noAutofocus: it is the only input of a sheet that the user just opened.
      autoFocus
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
