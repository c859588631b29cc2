import type { ReactNode } from 'react';
import { Touchable, type TouchableProps } from '#/components/Touchable';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { device } from '#/platform/device';
import { SpokenText } from '#/platform/spokenText';

interface CardTouchableProps extends Omit<TouchableProps, 'accessibilityLabel' | 'children'> {
  /** All that the card says, in place of what is seen on it. */
  label: string;
  children: ReactNode;
}

const PRESSED_OPACITY = 0.9;

/**
 * For what is seen on a card that speaks as a whole. A phone reads nothing inside such a card, while
 * a browser has to be told.
 */
export const unspoken = { 'aria-hidden': device.isBrowser || undefined };

/**
 * A card is pressed and read as a whole. In a browser its name is a text inside it: a label there
 * would have to repeat what is seen, word for word, or who speaks to the browser couldn't press it.
 */
export function CardTouchable({ label, children, ...touchable }: CardTouchableProps) {
  // The service may leave out everything that a card could say.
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
