import { Component, memo, type ReactNode } from 'react';
import { useSlice } from '#/lib/useSlice';
import type { Hosted } from '../core/Hosted';
import { host } from '../index';
import type { HostProps, ScreenInputs } from '../types';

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

function Registered({ component, inputs }: { component: HostProps; inputs: ScreenInputs }) {
  const Screen = host.registry.getComponent(component.componentName);
  return Screen ? <Screen {...inputs} {...component} /> : null;
}

/** Draws what is registered under a name, with its inputs. */
export function RegisteredComponent(props: { component: HostProps; inputs: ScreenInputs }) {
  return (
    <FailureBoundary component={props.component}>
      <Registered {...props} />
    </FailureBoundary>
  );
}

/** Kept by identity: a screen must not draw again because something around it moves. */
export const HostedComponent = memo(function HostedComponent({ component }: { component: Hosted }) {
  const inputs = useSlice(component.inputs);
  return <RegisteredComponent component={component.hostProps} inputs={inputs} />;
});
