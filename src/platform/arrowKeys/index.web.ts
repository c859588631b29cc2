import type { KeyDownEvent, ViewProps } from 'react-native';
import type { Direction } from './types';

const DIRECTIONS: Partial<Record<string, Direction>> = {
  ArrowLeft: 'left',
  ArrowRight: 'right',
  ArrowUp: 'up',
  ArrowDown: 'down',
};

/** The group is a single tab stop, so that Tab doesn't walk through every item. */
export function getArrowKeyGroupProps(label: string, move: (to: Direction) => void): ViewProps {
  const onKeyDown = (event: KeyDownEvent) => {
    const { key, altKey, ctrlKey, metaKey } = event.nativeEvent;
    const direction = DIRECTIONS[key];
    if (!direction || altKey || ctrlKey || metaKey) return;
    event.preventDefault();
    move(direction);
  };
  return { role: 'group', 'aria-label': label, tabIndex: 0, onKeyDown };
}
