import { Platform } from 'react-native';
import { ScreenStack, ScreenStackItem, type StackAnimationTypes } from 'react-native-screens';
import { useObservable } from '#/lib/useObservable';
import type { Stack } from '../core/Stack';
import { host } from '../index';
import type { ScreenOptions } from '../types';
import { fill } from './fill';
import { ScreenFrame } from './ScreenFrame';
import { useIsRTL } from './useIsRTL';

/** The native stack only has named animations; picks the closest to the requested one. */
function getStackAnimation({ animations }: ScreenOptions): StackAnimationTypes {
  const animation = animations?.push ?? animations?.setStackRoot;
  if (animation?.enabled === false) return 'none';
  if (animation?.translationY ?? animation?.enter?.translationY) return 'slide_from_bottom';
  return (animation?.alpha ?? animation?.enter?.alpha) ? 'fade' : 'default';
}

/**
 * iOS asks the stack's top screen for its status bar, wherever React Native's own commands only reach
 * the controller below. All screens follow the front one's options, as on Android.
 */
function useIosStatusBar() {
  const isHidden = useObservable(host.tree.front, options => options.statusBar?.visible === false);
  const style = useObservable(host.tree.front, options => options.statusBar?.style ?? 'light');
  return Platform.OS === 'ios' ? { statusBarHidden: isHidden, statusBarStyle: style } : undefined;
}

/** The native stack: handles transitions and gestures, and hides covered screens. */
export function StackView({ stack }: { stack: Stack }) {
  const state = useObservable(stack);
  const isHomeIndicatorHidden = useObservable(
    host.tree.front,
    ({ layout }) => layout?.homeIndicatorAutoHidden === true,
  );
  const statusBar = useIosStatusBar();
  const direction = useIsRTL() ? 'rtl' : 'ltr';
  return (
    <ScreenStack style={fill}>
      {state.screens.map((screen, index) => (
        <ScreenStackItem
          {...statusBar}
          key={screen.key}
          screenId={screen.key}
          activityState={2}
          gestureEnabled={index > 0}
          // The direction of the swipe back, too.
          headerConfig={{ hidden: true, direction }}
          homeIndicatorHidden={isHomeIndicatorHidden}
          onAppear={() => stack.settle(state)}
          onDismissed={() => host.reportSwipedBack(stack, screen)}
          stackAnimation={getStackAnimation(screen.options.get())}
          style={fill}
        >
          <ScreenFrame screen={screen} canGoBack={index > 0} />
        </ScreenStackItem>
      ))}
    </ScreenStack>
  );
}
