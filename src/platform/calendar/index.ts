import { createEventInCalendarAsync, openEventInCalendarAsync } from 'expo-calendar/legacy';
import type { CalendarModule } from './types';

export const calendar: CalendarModule = {
  needsPermission: true,

  async showEntry(eventId) {
    if (!eventId) throw new Error('No entry to show');
    await openEventInCalendarAsync({ id: eventId });
  },

  async createEntry(entry) {
    const { id } = await createEventInCalendarAsync(entry, { startNewActivityTask: false });
    return { eventIdentifier: id ?? undefined };
  },
};
