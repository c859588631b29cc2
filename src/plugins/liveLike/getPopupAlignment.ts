import type { ViewStyle } from 'react-native';
import { lookUp } from '#/lib/tables';
import type { ScreenSides } from '../overlayGeometry';

const POSITION = /^(top|centre|bottom)(Left|Middle|Right)$/;
const ROWS = { top: 'flex-start', bottom: 'flex-end' } as const;

/** Aligns a pop-up in the video's area. An unknown `LiveLikePopupPosition` counts as "centreLeft". */
export function getPopupAlignment(
  position: string | undefined,
  { left, right }: ScreenSides,
): ViewStyle {
  const [, row, column] = POSITION.exec(position ?? '') ?? [];
  return {
    justifyContent: lookUp(ROWS, row) ?? 'center',
    alignItems: column === 'Middle' ? 'center' : `flex-${column === 'Right' ? right : left}`,
  };
}
