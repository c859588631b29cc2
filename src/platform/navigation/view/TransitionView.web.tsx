import { useImperativeHandle, useRef } from 'react';
import { View, type ViewInstance } from 'react-native';
import { animateElement } from './animateElement';
import type { TransitionViewProps } from './TransitionView';
import { toTracks } from './toTracks';

export function TransitionView({ ref, start: _start, ...props }: TransitionViewProps) {
  const view = useRef<ViewInstance & HTMLElement>(null);
  useImperativeHandle(ref, () => ({
    play(animation, onEnd) {
      if (!view.current) return;
      animateElement(view.current, toTracks(animation)).then(finished => {
        if (finished) onEnd?.();
      });
    },
  }));
  return <View ref={view} {...props} />;
}
