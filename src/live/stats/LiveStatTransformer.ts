import type { LiveStatEventList } from './types';

/** Keeps the live events and the next one, followed by all past events. */
function normalizeEventsData({ upcomingEvents = [], pastEvents = [] }: LiveStatEventList) {
  const events = [
    ...upcomingEvents
      .filter(({ live }, index) => live || index === 0)
      .map(event => ({ ...event, past: false })),
    ...pastEvents.map(event => ({ ...event, past: true })),
  ].filter(({ eventId }) => eventId !== undefined);
  return {
    ids: events.map(({ eventId }) => String(eventId)),
    data: Object.fromEntries(events.map(event => [event.eventId, event])),
  };
}

export const LiveStatTransformer = { normalizeEventsData };
