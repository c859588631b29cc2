import { useEffect, useEffectEvent, useState } from 'react';
import { ONE_MINUTE } from '#/labels/dates/appDates';
import { appState } from '#/platform/appState';
import { useIsScreenShown } from '../heroes/useIsScreenShown';

const LONG_ABSENCE = 30 * ONE_MINUTE;
/** Milliseconds. One notification can bring many phones back at the same moment. */
const SPREAD = 2000;

export interface ReturnOptions {
  componentId: string;
  isOffline: boolean;
  update: (onSuccess: () => void) => void;
}

/**
 * Updates a screen when it is next seen after the app was in the background for long: the live
 * messages of that time are missed. A failed update is repeated on the next occasion.
 */
export function useUpdateOnReturn({ componentId, isOffline, update }: ReturnOptions): void {
  const isShown = useIsScreenShown(componentId);
  /** The time of the return, or 0 if the screen is up to date. */
  const [outdatedAt, setOutdatedAt] = useState(0);

  useEffect(() => {
    let leftAt = Number.POSITIVE_INFINITY;
    const subscription = appState.addListener(state => {
      const now = Date.now();
      if (state === 'background') leftAt = Math.min(leftAt, now);
      if (state !== 'active') return;
      const isLong = now - leftAt > LONG_ABSENCE;
      leftAt = Number.POSITIVE_INFINITY;
      setOutdatedAt(previous => (previous || isLong ? now : 0));
    });
    return () => subscription.remove();
  }, []);

  const start = useEffectEvent(() => update(() => setOutdatedAt(0)));
  useEffect(() => {
    if (!outdatedAt || !isShown || isOffline) return undefined;
    const timer = setTimeout(() => start(), Math.random() * SPREAD);
    return () => clearTimeout(timer);
  }, [outdatedAt, isShown, isOffline]);
}
