import { useState } from 'react';
import { useObservable } from '#/lib/useObservable';
import { ScheduleStore } from './ScheduleStore';
import type { ScheduleClient } from './ScheduleViewApi';

/** The schedule page and its handlers. Keeps the first client; `FETCH_VIEW` loads the page. */
export function useScheduleView(client: ScheduleClient) {
  const [store] = useState(() => new ScheduleStore(client));
  return { ...useObservable(store.snapshot), actions: store.actions };
}
