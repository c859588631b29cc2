import type { CalendarEntry, CalendarModule } from './types';

const KEPT = 10_000;

const escapeText = (text = ''): string =>
  text.replace(/[\\;,]/g, '\\$&').replace(/\r\n|\r|\n/g, '\\n');

/** 2026-01-31T20:00:00.000Z becomes 20260131T200000Z. */
const toStamp = (date: string): string => date.replace(/[-:]|\.\d+/g, '');

/** Serialises an entry as an iCalendar file. */
function toFile({ title, startDate, endDate, notes, location }: CalendarEntry): string {
  return [
    'BEGIN:VCALENDAR',
    'VERSION:2.0',
    'PRODID:-//Calendar entry//EN',
    'BEGIN:VEVENT',
    `UID:${crypto.randomUUID()}`,
    `DTSTAMP:${toStamp(new Date().toISOString())}`,
    `DTSTART:${toStamp(startDate)}`,
    `DTEND:${toStamp(endDate)}`,
    `SUMMARY:${escapeText(title)}`,
    `DESCRIPTION:${escapeText(notes)}`,
    `LOCATION:${escapeText(location)}`,
    'END:VEVENT',
    'END:VCALENDAR',
  ].join('\r\n');
}

/** Browsers have no calendar access, so the entry is downloaded as an .ics file. */
export const calendar: CalendarModule = {
  needsPermission: false,

  async showEntry() {
    throw new Error('A page can show no entries');
  },

  async createEntry(entry) {
    const url = URL.createObjectURL(new Blob([toFile(entry)], { type: 'text/calendar' }));
    const link = Object.assign(document.createElement('a'), { href: url, download: 'event.ics' });
    link.click();
    // The browser reads the blob asynchronously, after the click.
    setTimeout(() => URL.revokeObjectURL(url), KEPT);
    return {};
  },
};
