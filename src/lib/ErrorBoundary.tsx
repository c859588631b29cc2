import { Component, type ReactNode } from 'react';

interface ErrorBoundaryProps {
  children: ReactNode;
  onError: (error: unknown) => void;
  /** Rendered in place of the children; `retry` mounts them again. */
  renderFallback?: (retry: () => void) => ReactNode;
  /** Failed children are mounted again when this changes. */
  resetKey?: unknown;
}

interface ErrorBoundaryState {
  hasFailed: boolean;
}

/** Contains a rendering error, so that the rest of the app stays usable. */
export class ErrorBoundary extends Component<ErrorBoundaryProps, ErrorBoundaryState> {
  override state: ErrorBoundaryState = { hasFailed: false };

  static getDerivedStateFromError() {
    return { hasFailed: true };
  }

  override componentDidUpdate(previous: ErrorBoundaryProps, { hasFailed }: ErrorBoundaryState) {
    // The previous state: the update that changes the key may be the one that fails.
    if (hasFailed && previous.resetKey !== this.props.resetKey) this.retry();
  }

  override componentDidCatch(error: unknown) {
    this.props.onError(error);
  }

  private readonly retry = () => this.setState({ hasFailed: false });

  override render() {
    const { children, renderFallback } = this.props;
    return this.state.hasFailed ? renderFallback?.(this.retry) : children;
  }
}
