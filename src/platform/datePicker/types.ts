import type { Ref } from 'react';
import type { ViewInstance } from 'react-native';

export interface DateRange {
  /** The date shown first. All dates are in the device's time zone. */
  initial: Date;
  max: Date;
}

export interface DateWheelProps extends DateRange {
  accessibilityLabel?: string;
  /** Receives the element that takes the keyboard focus; the native wheel has none. */
  focusRef?: Ref<ViewInstance>;
  /** A BCP 47 tag. */
  locale: string;
  /** Undefined while a typed date is incomplete or out of range. */
  onChange(date: Date | undefined): void;
  /** The Enter key. */
  onSubmit(): void;
}

/** Resolves with undefined when the dialog is dismissed. */
export type OpenDateDialog = (range: DateRange) => Promise<Date | undefined>;
