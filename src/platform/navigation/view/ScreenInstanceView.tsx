import { Component, memo, type ReactNode } from 'react';
import { useObservable } from '#/lib/useObservable';
import type { ScreenInstance } from '../core/ScreenInstance';
import { host } from '../index';
import type { HostProps, ScreenProps } from '../types';

interface BoundaryProps {
  component: HostProps;
  children: ReactNode;
}

/** Error boundary: a component that throws renders nothing, and the rest stays usable. */
class ScreenErrorBoundary extends Component<BoundaryProps, { hasFailed: boolean }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError() {
    return { hasFailed: true };
  }

  override componentDidCatch(error: unknown) {
    host.reportFailure(this.props.component, error);
  }

  override render() {
    return this.state.hasFailed ? null : this.props.children;
  }
}

function Registered({ component, props }: { component: HostProps; props: ScreenProps }) {
  const Screen = host.registry.getComponent(component.componentName);
  return Screen ? <Screen {...props} {...component} /> : null;
}

/** Renders the component registered under a name, with its props. */
export function RegisteredComponent(props: { component: HostProps; props: ScreenProps }) {
  return (
    <ScreenErrorBoundary component={props.component}>
      <Registered {...props} />
    </ScreenErrorBoundary>
  );
}

/** Memoised: a screen must not re-render because of navigation around it. */
export const ScreenInstanceView = memo(function ScreenInstanceView({
  component,
}: {
  component: ScreenInstance;
}) {
  const props = useObservable(component.props);
  return <RegisteredComponent component={component.hostProps} props={props} />;
});
