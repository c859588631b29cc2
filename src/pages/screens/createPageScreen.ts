import type { ScreenFrameProps } from '#/components/frame/ScreenWrapper';
import { withScreenWrapper } from '#/components/frame/withScreenWrapper';
import type { ScreenComponent } from '#/platform/navigation/types';
import { withCMSErrorBoundary } from './withCMSErrorBoundary';

/** The frame is outside the error boundary, so that the error state has the app's background. */
export const createPageScreen = (Body: ScreenComponent, frame: ScreenFrameProps): ScreenComponent =>
  withScreenWrapper(withCMSErrorBoundary(Body), frame);
