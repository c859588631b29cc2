import type { ReactNode } from 'react';
import { Touchable, type TouchableProps } from '#/components/Touchable';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { device } from '#/platform/device';
import { SpokenText } from '#/platform/spokenText';

interface CardTouchableProps extends Omit<TouchableProps, 'accessibilityLabel' | 'children'> {
  /** The accessibility label, announced instead of the card's visible content. */
  label: string;
  children: ReactNode;
}

const PRESSED_OPACITY = 0.9;

/**
 * Hides a card's visible content from screen readers in the browser. Native platforms already skip
 * the children of an accessible element.
 */
export const unspoken = { 'aria-hidden': device.isBrowser || undefined };

/**
 * A card that is pressed and announced as one element. In the browser its name is hidden text: an
 * aria-label would have to repeat the visible text exactly, or voice control couldn't activate it.
 */
export function CardTouchable({ label, children, ...touchable }: CardTouchableProps) {
  // The API may omit every field that the label is built from.
  const name = label || getLabel(LABELS.watchNow);
  return (
    <Touchable
      accessibilityLabel={device.isBrowser ? undefined : name}
      activeOpacity={PRESSED_OPACITY}
      {...touchable}
    >
      <SpokenText>{name}</SpokenText>
      {children}
    </Touchable>
  );
}
