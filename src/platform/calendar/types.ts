export interface CalendarEntry {
  title: string;
  /** ISO 8601, as the end is. */
  startDate: string;
  endDate: string;
  notes?: string;
  location?: string;
}

/** The calendar of the viewer's device, through dialogs of its own. */
export interface CalendarFacility {
  /** The viewer must let the application at the calendar first. */
  needsPermission: boolean;
  /** Shows an entry until the viewer closes it; rejects when there is none of that id. */
  showEntry(eventId: string): Promise<void>;
  /** Offers a new entry; there is an id when the viewer kept it and the system tells so. */
  createEntry(entry: CalendarEntry): Promise<{ eventIdentifier?: string }>;
}
