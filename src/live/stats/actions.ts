import { createAction } from '#/base/createAction';
import type { ContentId } from '#/content/types';
import type {
  LiveStatEventList,
  LiveStatEventRecord,
  LiveStatFight,
  LiveStatUpdateMessage,
} from './types';

interface FightRequest {
  eventId: ContentId;
  fightId: ContentId;
  /** Keeps the stored fight and event on screen while the request runs. */
  isRefresh?: boolean;
}

export const LiveStatActionTypes = {
  FETCH_EVENTS_REQUEST: '[Live Stat] FETCH_EVENTS_REQUEST',
  FETCH_EVENTS_SUCCESS: '[Live Stat] FETCH_EVENTS_SUCCESS',
  FETCH_EVENTS_FAILURE: '[Live Stat] FETCH_EVENTS_FAILURE',
  FETCH_EVENT_REQUEST: '[Live Stat] FETCH_EVENT_REQUEST',
  FETCH_EVENT_SUCCESS: '[Live Stat] FETCH_EVENT_SUCCESS',
  FETCH_EVENT_FAILURE: '[Live Stat] FETCH_EVENT_FAILURE',
  FETCH_FIGHT_REQUEST: '[Live Stat] FETCH_FIGHT_REQUEST',
  FETCH_FIGHT_SUCCESS: '[Live Stat] FETCH_FIGHT_SUCCESS',
  FETCH_FIGHT_FAILURE: '[Live Stat] FETCH_FIGHT_FAILURE',
  UPDATE_LIVE_STAT: '[Live Stat] UPDATE_LIVE_STAT',
} as const;

export const LiveStatActions = {
  fetchEventsRequest: () => createAction(LiveStatActionTypes.FETCH_EVENTS_REQUEST),
  fetchEventsSuccess: (events: LiveStatEventList) =>
    createAction(LiveStatActionTypes.FETCH_EVENTS_SUCCESS, events),
  fetchEventsFailure: () => createAction(LiveStatActionTypes.FETCH_EVENTS_FAILURE),
  fetchEventRequest: (eventId: ContentId) =>
    createAction(LiveStatActionTypes.FETCH_EVENT_REQUEST, { eventId }),
  fetchEventSuccess: (event: LiveStatEventRecord) =>
    createAction(LiveStatActionTypes.FETCH_EVENT_SUCCESS, event),
  fetchEventFailure: () => createAction(LiveStatActionTypes.FETCH_EVENT_FAILURE),
  fetchFightRequest: (request: FightRequest) =>
    createAction(LiveStatActionTypes.FETCH_FIGHT_REQUEST, request),
  fetchFightSuccess: (fight: LiveStatFight) =>
    createAction(LiveStatActionTypes.FETCH_FIGHT_SUCCESS, fight),
  fetchFightFailure: () => createAction(LiveStatActionTypes.FETCH_FIGHT_FAILURE),
  updateLiveStat: (update: LiveStatUpdateMessage) =>
    createAction(LiveStatActionTypes.UPDATE_LIVE_STAT, update),
};
