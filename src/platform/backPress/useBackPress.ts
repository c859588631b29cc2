import { useEffect, useEffectEvent } from 'react';
import { backPress } from './index';

/** Handles and consumes back presses while the component is mounted. */
export function useBackPress(onPress: () => void): void {
  const press = useEffectEvent(onPress);
  useEffect(() => {
    const subscription = backPress.addListener(() => {
      press();
      return true;
    });
    return () => subscription.remove();
  }, []);
}
