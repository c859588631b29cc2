import { Component, memo, type ReactNode } from 'react';
import { useObservable } from '#/lib/useObservable';
import type { ScreenInstance } from '../core/ScreenInstance';
import { host } from '../index';
import type { HostProps, ScreenProps } from '../types';

interface BoundaryProps {
  component: HostProps;
  children: ReactNode;
}

/** A component that fails leaves an empty place, and the rest stays usable. */
class FailureBoundary extends Component<BoundaryProps, { hasFailed: boolean }> {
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

function Registered({ component, inputs }: { component: HostProps; inputs: ScreenProps }) {
  const Screen = host.registry.getComponent(component.componentName);
  return Screen ? <Screen {...inputs} {...component} /> : null;
}

/** Draws what is registered under a name, with its inputs. */
export function RegisteredComponent(props: { component: HostProps; inputs: ScreenProps }) {
  return (
    <FailureBoundary component={props.component}>
      <Registered {...props} />
    </FailureBoundary>
  );
}

/** Kept by identity: a screen must not draw again because something around it moves. */
export const ScreenInstanceView = memo(function ScreenInstanceView({
  component,
}: {
  component: ScreenInstance;
}) {
  const inputs = useObservable(component.inputs);
  return <RegisteredComponent component={component.hostProps} inputs={inputs} />;
});
