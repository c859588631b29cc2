import type { ReactNode } from 'react';
import { LoggerService } from '#/base/logging/LoggerService';
import { ErrorState } from '#/components/ErrorState';
import { ErrorBoundary } from '#/lib/ErrorBoundary';

interface PluginBoundaryProps {
  /** A failed overlay just disappears. */
  isOverlay?: boolean;
  children: ReactNode;
}

const logError = (payload: unknown) =>
  void LoggerService.logError({ message: 'Plugins: Render failed', payload });

/** Keeps a plugin's rendering error from closing the player. */
export function PluginBoundary({ isOverlay = false, children }: PluginBoundaryProps) {
  return (
    <ErrorBoundary
      onError={logError}
      renderFallback={retry => !isOverlay && <ErrorState isFullScreen={false} onRetry={retry} />}
    >
      {children}
    </ErrorBoundary>
  );
}
