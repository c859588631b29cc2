import { useContext, useEffectEvent, useLayoutEffect, useRef } from 'react';
import { View, type ViewInstance } from 'react-native';
import { useObservable } from '#/lib/useObservable';
import type { ScreenInstance } from '../core/ScreenInstance';
import type { Stack, StackState } from '../core/Stack';
import { host } from '../index';
import { animateElement, cancelAnimations } from './animateElement';
import { fill } from './fill';
import { getTransitionTracks } from './getTransitionTracks';
import { Layer } from './Layer';
import { ScreenFrame } from './ScreenFrame';
import { VisibilityContext } from './VisibilityContext';

/**
 * A removed screen stays mounted until its transition ends: on top for a pop, underneath when
 * replaced.
 */
function getRenderedScreens({ screens, transition }: StackState): readonly ScreenInstance[] {
  if (!transition || screens.includes(transition.leaving)) return screens;
  return transition.kind === 'pop'
    ? [...screens, transition.leaving]
    : [transition.leaving, ...screens];
}

const canGoBack = ({ screens, transition }: StackState, screen: ScreenInstance): boolean =>
  screen === transition?.leaving ? !transition.isLeavingFirst : screen !== screens[0];

/** Web has no native stack, so screens are layered and slide in and out. */
export function StackView({ stack }: { stack: Stack }) {
  const state = useObservable(stack);
  const isOnScreen = useContext(VisibilityContext);
  const isSeen = useEffectEvent(() => isOnScreen);
  const elements = useRef(new Map<ScreenInstance, HTMLElement>());

  // Runs before paint, so that a new screen never flashes at its final position.
  useLayoutEffect(() => {
    const { transition } = state;
    const animated = transition && [
      elements.current.get(transition.entering),
      elements.current.get(transition.leaving),
    ];
    for (const element of elements.current.values()) {
      if (!animated?.includes(element)) cancelAnimations(element);
    }
    const isRTL = host.tree.front.get().layout?.direction === 'rtl';
    const tracks = transition && getTransitionTracks(transition, isRTL);
    if (!animated || !tracks || !isSeen()) {
      stack.settle(state);
      return;
    }
    const animations = [tracks.entering, tracks.leaving].map((ownTracks, index) => {
      const element = animated[index];
      return element && ownTracks.length ? animateElement(element, ownTracks) : true;
    });
    Promise.all(animations).then(results => {
      if (results.every(Boolean)) stack.settle(state);
    });
  }, [state, stack]);

  const top = state.screens.at(-1);
  return (
    <View style={fill}>
      {getRenderedScreens(state).map(screen => (
        <View
          key={screen.key}
          ref={(element: (ViewInstance & HTMLElement) | null) => {
            if (element) elements.current.set(screen, element);
            else elements.current.delete(screen);
          }}
          pointerEvents="box-none"
          style={fill}
        >
          <Layer
            isVisible={screen === top || screen === state.transition?.leaving}
            isActive={screen === top}
          >
            <ScreenFrame screen={screen} canGoBack={canGoBack(state, screen)} />
          </Layer>
        </View>
      ))}
    </View>
  );
}
