import { useEffect, useEffectEvent } from 'react';
import { appState } from '#/platform/appState';

/** Calls back whenever the app becomes active. */
export function useOnForeground(callback: () => void): void {
  const onActive = useEffectEvent(callback);
  useEffect(() => {
    const subscription = appState.addListener(state => state === 'active' && onActive());
    return () => subscription.remove();
  }, []);
}
