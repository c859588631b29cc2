import { Platform, type TextStyle } from 'react-native';

type TextAlign = TextStyle['textAlign'];

/** Native swaps left and right automatically in RTL; browsers don't. */
const SIDES = (
  Platform.OS === 'web' ? { LEFT: 'start', RIGHT: 'end' } : { LEFT: 'left', RIGHT: 'right' }
) as Record<'LEFT' | 'RIGHT', TextAlign>;

export function toTextAlign(alignment: string | undefined): TextAlign {
  if (alignment === 'CENTER') return 'center';
  return alignment === 'LEFT' || alignment === 'RIGHT' ? SIDES[alignment] : undefined;
}
