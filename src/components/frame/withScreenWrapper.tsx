import { memo } from 'react';
import type { ScreenComponent } from '#/platform/navigation/types';
import { type ScreenFrameProps, ScreenWrapper } from './ScreenWrapper';

/** Wraps a screen in `ScreenWrapper`, memoised so that it re-renders only when its props change. */
export function withScreenWrapper(
  Screen: ScreenComponent,
  frameProps: ScreenFrameProps = {},
): ScreenComponent {
  const FramedScreen = memo((props: Record<string, unknown>) => (
    <ScreenWrapper {...props} {...frameProps}>
      <Screen {...props} />
    </ScreenWrapper>
  ));
  FramedScreen.displayName = `Framed(${Screen.displayName ?? Screen.name})`;
  return Object.assign(FramedScreen, { options: Screen.options });
}
