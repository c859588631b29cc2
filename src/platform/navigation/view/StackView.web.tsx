import { useContext, useEffectEvent, useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';
import { useObservable } from '#/lib/useObservable';
import type { ScreenInstance } from '../core/ScreenInstance';
import type { Stack, StackState } from '../core/Stack';
import { host } from '../index';
import { fill } from './fill';
import { getMoveTracks } from './getMoveTracks';
import { glide, release } from './glide';
import { Layer } from './Layer';
import { ScreenFrame } from './ScreenFrame';
import { VisibilityContext } from './VisibilityContext';

/**
 * A removed screen stays mounted until its transition ends: on top for a pop, underneath when
 * replaced.
 */
function getRenderedScreens({ screens, move }: StackState): readonly ScreenInstance[] {
  if (!move || screens.includes(move.leaving)) return screens;
  return move.kind === 'pop' ? [...screens, move.leaving] : [move.leaving, ...screens];
}

const canGoBack = ({ screens, move }: StackState, screen: ScreenInstance): boolean =>
  screen === move?.leaving ? !move.isLeavingFirst : screen !== screens[0];

/** Web has no native stack, so screens are layered and slide in and out. */
export function StackView({ stack }: { stack: Stack }) {
  const image = useObservable(stack);
  const isOnScreen = useContext(VisibilityContext);
  const isSeen = useEffectEvent(() => isOnScreen);
  const elements = useRef(new Map<ScreenInstance, HTMLElement>());

  // Runs before paint, so that a new screen never flashes at its final position.
  useLayoutEffect(() => {
    const { move } = image;
    const moved = move && [elements.current.get(move.entering), elements.current.get(move.leaving)];
    for (const element of elements.current.values()) {
      if (!moved?.includes(element)) release(element);
    }
    const isRTL = host.tree.front.get().layout?.direction === 'rtl';
    const tracks = move && getMoveTracks(move, isRTL);
    if (!moved || !tracks || !isSeen()) {
      stack.settle(image);
      return;
    }
    const ways = [tracks.entering, tracks.leaving].map((way, index) => {
      const element = moved[index];
      return element && way.length ? glide(element, way) : true;
    });
    Promise.all(ways).then(ends => {
      if (ends.every(Boolean)) stack.settle(image);
    });
  }, [image, stack]);

  const top = image.screens.at(-1);
  return (
    <View style={fill}>
      {getRenderedScreens(image).map(screen => (
        <View
          key={screen.key}
          ref={(element: (View & HTMLElement) | null) => {
            if (element) elements.current.set(screen, element);
            else elements.current.delete(screen);
          }}
          pointerEvents="box-none"
          style={fill}
        >
          <Layer
            isVisible={screen === top || screen === image.move?.leaving}
            isActive={screen === top}
          >
            <ScreenFrame screen={screen} canGoBack={canGoBack(image, screen)} />
          </Layer>
        </View>
      ))}
    </View>
  );
}
