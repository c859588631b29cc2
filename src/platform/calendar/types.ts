export interface CalendarEntry {
  title: string;
  /** ISO 8601, like `endDate`. */
  startDate: string;
  endDate: string;
  notes?: string;
  location?: string;
}

/** The device calendar, accessed through its system dialogs. */
export interface CalendarModule {
  /** Whether the user must grant calendar permission first. */
  needsPermission: boolean;
  /** Shows an entry until the user closes it; rejects if the id is unknown. */
  showEntry(eventId: string): Promise<void>;
  /** Opens the new-entry dialog; returns an id if the user saved it and the OS reports one. */
  createEntry(entry: CalendarEntry): Promise<{ eventIdentifier?: string }>;
}
