import { createSelector } from 'reselect';
import type { RootState } from '#/base/store';
import type { ContentId } from '#/content/types';
import {
  type CardTab,
  isLiveStatCurrentEventFetched,
  isLiveStatCurrentStatFetched,
  type LiveStatEventRecord,
  type LiveStatFight,
} from './types';
import { LiveStatEventCard, LiveStatEventCardLabelMap } from './vocabulary';

const NO_EVENT: LiveStatEventRecord = {};
const NO_FIGHT: LiveStatFight = {};
const NO_FIGHTS: LiveStatFight[] = [];

const getState = (state: RootState) => state.liveStat;
const getCurrentEvent = (state: RootState) => state.liveStat.currentEvent ?? NO_EVENT;

const makeGetAllEvents = () =>
  createSelector(
    [(state: RootState) => state.liveStat.eventIds, (state: RootState) => state.liveStat.events],
    (ids, events) => ids.flatMap(id => events[id] ?? []),
  );

/** Features the first live fight, or else the last one. Another event is returned unchanged. */
const makeGetEventById = () =>
  createSelector(
    [getCurrentEvent, (_: RootState, eventId: ContentId) => eventId],
    (event, eventId): LiveStatEventRecord => {
      if (!isLiveStatCurrentEventFetched(event) || event.eventId !== eventId) return event;
      const featuredFight = event.fights?.find(({ live }) => live) ?? event.fights?.at(-1);
      return { ...event, featuredFight };
    },
    { devModeChecks: { identityFunctionCheck: 'never' } },
  );

const getEventFights = (state: RootState, _eventId: ContentId) =>
  getCurrentEvent(state).fights ?? NO_FIGHTS;

const getEventFightById = (state: RootState, eventId: ContentId, fightId: ContentId) =>
  getEventFights(state, eventId).find(fight => fight.fightId === fightId);

function getLiveStat(state: RootState, _eventId: ContentId, fightId: ContentId): LiveStatFight {
  const { currentStat: fight } = state.liveStat;
  return isLiveStatCurrentStatFetched(fight) && fight?.fightId === fightId ? fight : NO_FIGHT;
}

/** One slot per card, up to the last that has fights; a card without fights leaves a hole. */
export function getCardTabs(fights: readonly LiveStatFight[]): (CardTab | undefined)[] {
  const tabs: (CardTab | undefined)[] = [];
  Object.values(LiveStatEventCard).forEach((card, slot) => {
    const onCard = fights.filter(fight => fight.card === card);
    if (!onCard.length) return;
    const isLive = onCard.some(({ live }) => live);
    tabs[slot] = { card, isLive, label: LiveStatEventCardLabelMap[card] };
  });
  return tabs;
}

/** Headline fight first. */
export const getFightsOnCard = (
  fights: readonly LiveStatFight[],
  card: LiveStatEventCard,
): LiveStatFight[] => fights.filter(fight => fight.card === card).reverse();

const makeGetEventFightTypes = () => createSelector([getEventFights], getCardTabs);

const makeGetEventFightsByType = () =>
  createSelector(
    [getEventFights, (_: RootState, _eventId: ContentId, card: LiveStatEventCard) => card],
    getFightsOnCard,
  );

export const LiveStatSelectors = {
  getState,
  getAllEvents: makeGetAllEvents(),
  getEventById: makeGetEventById(),
  getEventFights,
  getEventFightById,
  getLiveStat,
  getEventFightTypes: makeGetEventFightTypes(),
  getEventFightsByType: makeGetEventFightsByType(),
  makeGetState: () => getState,
  makeGetAllEvents,
  makeGetEventById,
  makeGetEventFights: () => getEventFights,
  makeGetLiveStat: () => getLiveStat,
  makeGetEventFightTypes,
  makeGetEventFightsByType,
};
