import { useEffect, useEffectEvent, useLayoutEffect } from 'react';
import { useDispatch, useSelector, useStore } from 'react-redux';
import { FIGHT_FIELDS } from '#/athletes/getFightData';
import { ConnectionStateSelector } from '#/base/state/connection/selectors';
import type { AppDispatch, RootState } from '#/base/store';
import { useFirstFetch } from '#/browse/useFirstFetch';
import { claimRecord, useOwnRecord } from '#/browse/useOwnRecord';
import type { ContentId } from '#/content/types';
import { createSanitizer } from '#/lib/untrusted';
import { appState } from '#/platform/appState';
import type { MessageEvent } from '../../LiveClient';
import { parseStatMessage } from '../../parseStatMessage';
import { pubnubChannels } from '../../pubnubChannels';
import { pubnubConfig } from '../../pubnubConfig';
import { Subscriber } from '../../Subscriber';
import { LiveStatActions } from '../actions';
import { LiveStatSelectors } from '../selectors';

export interface FightTarget {
  componentId?: string;
  eventId: ContentId;
  fightId: ContentId;
  /** Whether the fight was live when it was opened. */
  isLive?: boolean;
}

const sanitize = createSanitizer(FIGHT_FIELDS, { keepNulls: true });

/** Fetches a fight and, if it is live, keeps it up to date. `fight` is undefined until it loads. */
export function useLiveFight({ componentId, eventId, fightId, isLive = false }: FightTarget) {
  const dispatch = useDispatch<AppDispatch>();
  const store = useStore<RootState>();
  const getFight = (state: RootState) => LiveStatSelectors.getLiveStat(state, eventId, fightId);
  const stored = useSelector(getFight);
  const isFetching = useSelector((state: RootState) => state.liveStat.currentStat?.isFetching);
  const [fight, fetch] = useOwnRecord({
    componentId,
    name: 'liveStatFight',
    request: `${eventId}/${fightId}`,
    stored: stored.fightId === fightId ? stored : undefined,
    fetch: () => dispatch(LiveStatActions.fetchFightRequest({ eventId, fightId })),
  });
  const hasRequested = useFirstFetch(fetch);

  const onMessage = useEffectEvent((event: MessageEvent) => {
    const message = parseStatMessage(event);
    // Read from the store: several messages may arrive between two renders.
    const feedId = getFight(store.getState()).fightRef?.id;
    if (!message || feedId === undefined || feedId === null || message.fightId !== feedId) return;
    dispatch(LiveStatActions.updateLiveStat({ message: sanitize(message) }));
  });
  const refresh = useEffectEvent(() => {
    // A screen above this one may have stored its own fight.
    const shownId = store.getState().liveStat.currentStat?.fightId;
    if (shownId !== undefined && shownId !== fightId) return;
    dispatch(LiveStatActions.fetchFightRequest({ eventId, fightId, isRefresh: true }));
  });

  // Its event is out of date once the viewer returns to it, and is then fetched again.
  useEffect(() => {
    if (isLive) claimRecord('liveStatEvent', `${eventId}/${fightId}`);
  }, [eventId, fightId, isLive]);

  useLayoutEffect(() => {
    if (!isLive) return undefined;
    const channel = pubnubChannels.mmaLiveStat();
    const subscriber = new Subscriber({
      pubnubConfig: { subscribeKey: pubnubConfig.subscribeKey, ssl: true },
    });
    subscriber.subscribe({ channel, handler: event => onMessage(event) });

    // The service replays only recent messages, so a longer gap needs a new snapshot.
    function resume() {
      subscriber.manager.pubnub.reconnect();
      refresh();
    }
    const appStateSubscription = appState.addListener(state => {
      if (state === 'active') resume();
      else if (state === 'background') subscriber.manager.pubnub.disconnect();
    });
    let wasOffline = ConnectionStateSelector.getIsOffline(store.getState());
    const unsubscribeFromStore = store.subscribe(() => {
      const isOffline = ConnectionStateSelector.getIsOffline(store.getState());
      const isBack = wasOffline && !isOffline;
      wasOffline = isOffline;
      if (isBack) resume();
    });

    return () => {
      unsubscribeFromStore();
      appStateSubscription.remove();
      subscriber.unsubscribe({ channel });
    };
  }, [isLive, store]);

  return {
    fight,
    isLoading: !hasRequested || isFetching === true,
    retry: fetch,
  };
}
