import { useEffect, useEffectEvent } from 'react';
import { LoggerService } from '#/base/logging/LoggerService';
import { DependencyManager } from '#/realm/DependencyManager';

async function takeHint(key: string): Promise<boolean> {
  const storage = DependencyManager.getInstance()?.storageService;
  if (!storage || (await storage.get(key))) return false;
  await storage.set(key, 'true');
  return true;
}

/** Shows the swipe hint once per device. */
export function useSwipeHint(key: string | undefined, show: () => void): void {
  const showNow = useEffectEvent(show);
  useEffect(() => {
    if (!key) return undefined;
    let isGone = false;
    takeHint(key).then(
      isNew => {
        if (isNew && !isGone) showNow();
      },
      payload => LoggerService.logError({ message: 'SwipeableRow', payload }),
    );
    return () => {
      isGone = true;
    };
  }, [key]);
}
