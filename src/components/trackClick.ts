import { AnalyticsManager } from '#/analytics/AnalyticsManager';
import {
  CarouselEvents,
  FavoritesEvents,
  HistoryEvents,
  LiveNowEvents,
  NewsEvents,
  PlaylistEvents,
  SearchEvents,
} from '#/analytics/events';
import { NavigationState } from '#/navigation/NavigationState';
import { Screens } from '#/navigation/Screens';

interface ClickPayload {
  accessLevel?: string;
  bucketId?: number | string;
  gridPosition?: number;
  groupName?: string;
  id?: number | string;
  rowPosition?: number;
  title?: string;
  type?: string;
}

interface PaginationPayload {
  bucketId?: number | string;
  bucketPerPage?: number;
  lastSeen?: unknown;
  resultPerPage?: number;
  section?: string;
}

interface ListEvents {
  click: string;
  nextPage: string;
}

/** Screens with their own analytics events; all others use the carousel events. */
const EVENTS_BY_SCREEN = new Map<string, ListEvents>([
  [Screens.FAVOURITES, { click: FavoritesEvents.CARD_CLICK, nextPage: FavoritesEvents.LOAD_MORE }],
  [Screens.HISTORY, { click: HistoryEvents.CARD_CLICK, nextPage: HistoryEvents.LOAD_MORE }],
  [Screens.SEARCH, { click: SearchEvents.CLICK, nextPage: SearchEvents.RESULTS }],
  [Screens.LIVE, { click: LiveNowEvents.CARD_CLICK, nextPage: LiveNowEvents.LOAD_MORE }],
  [Screens.PLAYLIST, { click: PlaylistEvents.CARD_CLICK, nextPage: PlaylistEvents.LOAD_MORE }],
  [Screens.NEWS, { click: NewsEvents.CARD_CLICK, nextPage: NewsEvents.LOAD_MORE }],
]);

const ROW_EVENTS: ListEvents = {
  click: CarouselEvents.CARD_CLICK,
  nextPage: CarouselEvents.PAGINATION_NEXT,
};

function track(kind: keyof ListEvents, payload: object): void {
  const screen = NavigationState.componentName;
  if (!screen) return;
  const events = EVENTS_BY_SCREEN.get(screen) ?? ROW_EVENTS;
  AnalyticsManager.track(events[kind], { ...payload });
}

/** Tracks a card press with the current screen's event name. */
export function trackClick(payload: ClickPayload): void {
  track('click', payload);
}

export function trackCarouselPagination(payload: PaginationPayload): void {
  track('nextPage', payload);
}
