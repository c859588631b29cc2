import { useEffectEvent, useLayoutEffect, useRef } from 'react';
import { useWindowDimensions } from 'react-native';
import type { Stack } from '../core/Stack';
import type { TransitionAnimation, ViewAnimation } from '../types';
import { fill } from './fill';
import { Moving, type MovingHandle } from './Moving';
import { StackView } from './StackView';

interface ModalViewProps {
  modal: Stack;
  isLeaving: boolean;
  /** Runs when it has come to its place or is out of sight. */
  onEnd(): void;
}

const DURATION = 250;

/** Nothing when the modal is there, or gone, at once. */
function chooseWay(asked: TransitionAnimation = {}, usual: ViewAnimation) {
  if (asked.enabled === false) return undefined;
  return asked.translationY || asked.alpha ? asked : usual;
}

/** Comes from below and goes back there, unless its options name another way. */
export function ModalView({ modal, isLeaving, onEnd }: ModalViewProps) {
  const { height } = useWindowDimensions();
  const moving = useRef<MovingHandle>(null);
  const { animations } = modal.top?.options.get() ?? {};
  const below = { duration: DURATION, from: height, to: height };
  const wayIn = chooseWay(animations?.showModal, { translationY: { ...below, to: 0 } });
  const wayOut = chooseWay(animations?.dismissModal, { translationY: { ...below, from: 0 } });

  const move = useEffectEvent((leaves: boolean) => {
    const way = leaves ? wayOut : wayIn;
    if (way) moving.current?.play(way, onEnd);
    else onEnd();
  });

  // Before the first painting, or the modal would show in its place and then jump.
  useLayoutEffect(() => move(isLeaving), [isLeaving]);

  return (
    <Moving ref={moving} start={wayIn} style={fill}>
      <StackView stack={modal} />
    </Moving>
  );
}
