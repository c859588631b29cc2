import { useEffect, useEffectEvent } from 'react';
import { navigation } from '#/platform/navigation';

/** Handles presses on a screen's top-bar buttons, by button id. */
export function useTopBarButtons(componentId: string, handlers: Record<string, () => void>): void {
  const press = useEffectEvent((buttonId: string) => handlers[buttonId]?.());
  useEffect(() => {
    const subscription = navigation.bindComponent(componentId, {
      navigationButtonPressed: ({ buttonId }) => press(buttonId),
    });
    return () => subscription.remove();
  }, [componentId]);
}
