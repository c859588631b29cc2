import { useEffect, useEffectEvent } from 'react';
import { backPress } from './index';

/** While the component is there, a back press is its own and goes no further. */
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
