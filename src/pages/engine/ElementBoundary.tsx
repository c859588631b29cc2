import type { ReactNode } from 'react';
import { weakMapMemoize } from 'reselect';
import { LoggerService } from '#/base/logging/LoggerService';
import { ErrorBoundary } from '#/lib/ErrorBoundary';
import type { ElementComponent } from './types';

export const logPageError = (payload: unknown): void =>
  LoggerService.logError({ message: 'Page: failed to render', payload, tags: { cmsError: true } });

/** Leaves out an element that throws, until its data changes. The rest of the page shows. */
export function ElementBoundary({ data, children }: { data: unknown; children: ReactNode }) {
  return (
    <ErrorBoundary onError={logPageError} resetKey={data}>
      {children}
    </ErrorBoundary>
  );
}

/**
 * Wraps the component, not the built element, because parents read and override their children's
 * props. Memoised, because a new component type would remount the element.
 */
export const withElementBoundary = weakMapMemoize(
  (Component: ElementComponent): ElementComponent =>
    function GuardedElement(props: { data?: unknown }) {
      return (
        <ElementBoundary data={props.data}>
          <Component {...props} />
        </ElementBoundary>
      );
    },
);
