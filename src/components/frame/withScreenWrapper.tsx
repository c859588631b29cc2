import { memo } from 'react';
import type { ScreenComponent } from '#/platform/navigation/types';
import { type ScreenFrameProps, ScreenWrapper } from './ScreenWrapper';

/** Puts a screen into the frame; it is drawn anew only when one of its inputs changes. */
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
