import type { ViewProps } from 'react-native';
import type { Direction } from './types';

/** Props for a group whose items are reached by arrow keys. Phones move the focus themselves. */
export const getArrowKeyGroupProps = (
  _label: string,
  _move: (to: Direction) => void,
): ViewProps => ({});
