import { memo, useEffect } from 'react';
import { ErrorBoundary } from '#/lib/ErrorBoundary';
import { useObservable } from '#/lib/useObservable';
import type { ScreenInstance } from '../core/ScreenInstance';
import { host } from '../index';
import type { HostProps, ScreenProps } from '../types';

interface RegisteredProps {
  component: HostProps;
  props: ScreenProps;
}

function Registered({ component, props }: RegisteredProps) {
  const Screen = host.registry.getComponent(component.componentName);
  return Screen ? <Screen {...props} {...component} /> : null;
}

/** Retries when the user asks for it, and when the screen is next shown. */
function FailedScreen({ component, retry }: { component: HostProps; retry: () => void }) {
  const { componentId } = component;
  useEffect(() => {
    const subscription = host.onComponentWillAppear(event => {
      if (event.componentId === componentId) retry();
    });
    return () => subscription.remove();
  }, [componentId, retry]);

  const { ErrorView } = host.registry;
  // The error view shares the screen's providers, which may be what failed.
  return (
    <ErrorBoundary onError={error => host.reportFailure(component, error)}>
      {ErrorView && <ErrorView {...component} onRetry={retry} />}
    </ErrorBoundary>
  );
}

/**
 * Renders the component registered under a name, with its props. If it throws, a screen shows the
 * error view; overlays and top bar components render nothing.
 */
export function RegisteredComponent({
  isScreen,
  ...props
}: RegisteredProps & { isScreen?: boolean }) {
  const { component } = props;
  return (
    <ErrorBoundary
      onError={error => host.reportFailure(component, error)}
      renderFallback={retry => isScreen && <FailedScreen component={component} retry={retry} />}
    >
      <Registered {...props} />
    </ErrorBoundary>
  );
}

/** Memoised: a screen must not re-render because of navigation around it. */
export const ScreenInstanceView = memo(function ScreenInstanceView({
  component,
  isOverlay = false,
}: {
  component: ScreenInstance;
  isOverlay?: boolean;
}) {
  const props = useObservable(component.props);
  return (
    <RegisteredComponent component={component.hostProps} isScreen={!isOverlay} props={props} />
  );
});
