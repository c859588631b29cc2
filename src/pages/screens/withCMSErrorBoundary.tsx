import { ErrorState } from '#/components/ErrorState';
import { ErrorBoundary } from '#/lib/ErrorBoundary';
import type { ScreenComponent, ScreenProps } from '#/platform/navigation/types';
import { logPageError } from '../engine/ElementBoundary';

/** Reports a page screen that throws with the pages' own tag, and offers to render it again. */
export function withCMSErrorBoundary(Screen: ScreenComponent): ScreenComponent {
  return function GuardedScreen(props: ScreenProps) {
    return (
      <ErrorBoundary
        onError={logPageError}
        renderFallback={retry => <ErrorState onRetry={retry} />}
      >
        <Screen {...props} />
      </ErrorBoundary>
    );
  };
}
