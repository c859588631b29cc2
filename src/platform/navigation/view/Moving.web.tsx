import { useImperativeHandle, useRef } from 'react';
import { View } from 'react-native';
import { glide } from './glide';
import type { TransitionViewProps } from './Moving';
import { toTracks } from './toTracks';

export function Moving({ ref, start: _start, ...props }: TransitionViewProps) {
  const view = useRef<View & HTMLElement>(null);
  useImperativeHandle(ref, () => ({
    play(animation, onEnd) {
      if (!view.current) return;
      glide(view.current, toTracks(animation)).then(isOver => {
        if (isOver) onEnd?.();
      });
    },
  }));
  return <View ref={view} {...props} />;
}
