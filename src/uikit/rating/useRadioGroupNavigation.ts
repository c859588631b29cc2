import { useRef } from 'react';
import type { ViewInstance } from 'react-native';
import { isWebOnly } from '../buttons/useWebAttributes';

export interface StarPress {
  index: number;
  rating: number;
  isFilled: boolean;
}

const STEPS = new Map([
  ['ArrowRight', 1],
  ['ArrowDown', 1],
  ['ArrowLeft', -1],
  ['ArrowUp', -1],
]);

/** Arrow keys for a radio group on the web: moving the focus also selects. */
export function useRadioGroupNavigation(count: number, onPress?: (press: StarPress) => void) {
  const views = useRef<(ViewInstance | null)[]>([]);
  return {
    assignRef: (index: number) => (view: ViewInstance | null) => {
      views.current[index] = view;
    },
    handleKeyDown: (index: number) => (event: { key: string; preventDefault(): void }) => {
      const target = Math.max(0, Math.min(index + (STEPS.get(event.key) ?? 0), count - 1));
      if (!isWebOnly || target === index) return;
      event.preventDefault();
      views.current[target]?.focus();
      onPress?.({ index: target, rating: target + 1, isFilled: true });
    },
  };
}
