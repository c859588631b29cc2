import { AnalyticsManager } from '#/analytics/AnalyticsManager';
import { CalendarEvents } from '#/analytics/events';
import { LoggerService } from '#/base/logging/LoggerService';
import { callChangePermissionAlert, callErrorAlert } from '#/components/alerts/alerts';
import type { ContentId } from '#/content/types';
import type { Time } from '#/labels/dates/dateLibrary';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { calendar } from '#/platform/calendar';
import type { CalendarEntry } from '#/platform/calendar/types';
import { permissions } from '#/platform/permissions';
import { PermissionStatus } from '#/platform/permissions/types';
import { DependencyManager } from '#/realm/DependencyManager';

export interface CalendarEvent {
  eventId: ContentId;
  startDate: Time;
  endDate?: Time;
  title?: string;
  description?: string;
  location?: string;
}

/** Default duration for events without an end date. */
const DEFAULT_EVENT_DURATION = 3 * 60 * 60 * 1000;

function getEnd({ startDate, endDate }: CalendarEvent): Date {
  return new Date(endDate || new Date(startDate).getTime() + DEFAULT_EVENT_DURATION);
}

export const hasEnded = (event: CalendarEvent): boolean => getEnd(event).getTime() < Date.now();

function toEntry({ title, description, location, ...event }: CalendarEvent): CalendarEntry {
  return {
    startDate: new Date(event.startDate).toISOString(),
    endDate: getEnd(event).toISOString(),
    title: title ?? '',
    notes: description,
    location,
  };
}

/**
 * Requests the permission if it can still be requested; the caller shows the one alert for a
 * denial.
 */
async function isPermitted(): Promise<boolean> {
  if (!calendar.needsPermission) return true;
  const status = await permissions.check('calendar');
  const result =
    status === PermissionStatus.DENIED ? await permissions.request('calendar') : status;
  return result === PermissionStatus.GRANTED;
}

async function showOrCreateEntry(event: CalendarEvent): Promise<void> {
  const storage = DependencyManager.getInstance()?.storageService;
  const key = `calendar_${event.eventId}`;
  const knownId = await storage?.get(key);
  try {
    await calendar.showEntry(knownId ?? '');
    return;
  } catch {
    // The entry was never created, or the user has since deleted it.
  }
  const { eventIdentifier } = await calendar.createEntry(toEntry(event));
  if (!eventIdentifier) return;
  storage
    ?.set(key, eventIdentifier)
    .catch(payload => LoggerService.logError({ message: 'addToCalendar', payload }));
  AnalyticsManager.track(CalendarEvents.ADD_TO_CALENDAR, { id: event.eventId, title: event.title });
}

/** Adds an event to the user's calendar, or opens the existing entry. */
export async function addToCalendar(event: CalendarEvent): Promise<void> {
  try {
    if (await isPermitted()) await showOrCreateEntry(event);
    else callChangePermissionAlert(getLabel(LABELS.allowFullCalendarAccess));
  } catch (error) {
    callErrorAlert(error, 'action');
  }
}
