import { useEffect, useState } from 'react';
import { useStore } from 'react-redux';
import { AdsMacroHeaders } from '#/analytics/AdsMacroHeaders';
import type { RootState } from '#/base/store';
import { isContentTypeVod } from '#/content/vocabulary';
import { Observable } from '#/lib/Observable';
import { useObservable } from '#/lib/useObservable';
import { prefetchVideo } from '../engine/prefetchVideo';
import { VideoSelectors } from '../video/selectors';
import type { CurrentVideo } from '../video/types';

/** Stream URLs expire, so a prefetch that the player hasn't taken by then is dropped. */
const PREFETCH_LIFETIME = 1000;

const getCurrentVideo = (state: RootState) => VideoSelectors.getVideoState(state).currentVideo;

/** An event may not be on air, a download needs no request, and ad headers are refreshed first. */
const canPrefetch = ({ shouldPlayOffline, type }: CurrentVideo) =>
  isContentTypeVod(type) && !shouldPlayOffline && !AdsMacroHeaders.adsMacroHeaders;

/**
 * The video that the user requested. A closed player gets it one task late, after its stream has
 * been requested: the player then renders while the requests are in flight, not before them.
 */
export function useCurrentVideo(): CurrentVideo | undefined {
  const store = useStore<RootState>();
  const [shown] = useState(() => new Observable(getCurrentVideo(store.getState())));

  useEffect(() => {
    let requested = shown.get();
    let timers: ReturnType<typeof setTimeout>[] = [];
    let discard: (() => void) | undefined;
    const cancel = () => {
      for (const timer of timers) clearTimeout(timer);
      discard?.();
    };
    const update = () => {
      const video = getCurrentVideo(store.getState());
      if (video === requested) return;
      requested = video;
      cancel();
      if (video && !shown.get() && canPrefetch(video)) {
        discard = prefetchVideo({ id: String(video.id), isLive: false });
        timers = [setTimeout(() => shown.set(video)), setTimeout(discard, PREFETCH_LIFETIME)];
      } else {
        shown.set(video);
      }
    };
    const unsubscribe = store.subscribe(update);
    update();
    return () => {
      unsubscribe();
      cancel();
    };
  }, [store, shown]);

  return useObservable(shown);
}
