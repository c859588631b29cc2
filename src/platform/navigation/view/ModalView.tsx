import { useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { useWindowDimensions } from 'react-native';
import type { Stack } from '../core/Stack';
import type { ViewAnimation } from '../types';
import { fill } from './fill';
import { StackView } from './StackView';
import { TransitionView, type TransitionViewHandle } from './TransitionView';

interface ModalViewProps {
  modal: Stack;
  isLeaving: boolean;
  /** Called when the show or dismiss animation ends. */
  onEnd(): void;
}

const DURATION = 250;

/**
 * Slides up from or down to the bottom, unless the options set another animation; undefined if
 * disabled.
 */
function getModalAnimation(
  modal: Stack,
  isLeaving: boolean,
  height: number,
): ViewAnimation | undefined {
  const animations = modal.top?.options.get().animations;
  const requested = isLeaving ? animations?.dismissModal : animations?.showModal;
  if (requested?.enabled === false) return undefined;
  if (requested?.translationY || requested?.alpha) return requested;
  const [from, to] = isLeaving ? [0, height] : [height, 0];
  return { translationY: { from, to, duration: DURATION } };
}

export function ModalView({ modal, isLeaving, onEnd }: ModalViewProps) {
  const { height } = useWindowDimensions();
  const [start] = useState(() => getModalAnimation(modal, false, height));
  const view = useRef<TransitionViewHandle>(null);

  const animate = useEffectEvent((leaves: boolean) => {
    const animation = getModalAnimation(modal, leaves, height);
    if (animation) view.current?.play(animation, onEnd);
    else onEnd();
  });

  // Runs before the first paint, or the modal would flash at its final position and then jump.
  useLayoutEffect(() => animate(isLeaving), [isLeaving]);

  return (
    <TransitionView ref={view} start={start} style={fill}>
      <StackView stack={modal} />
    </TransitionView>
  );
}
