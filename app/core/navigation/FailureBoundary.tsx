import { Component, type ReactNode } from 'react';
import { reportFailure } from './reportFailure';

interface Props {
  children: ReactNode;
  /** Drawn in place of children that failed; `retry` draws them anew. */
  fallback: (retry: () => void) => ReactNode;
}

/** Keeps a failure to draw from taking the rest of the app with it, and logs it. */
export class FailureBoundary extends Component<Props, { failed: boolean }> {
  override state = { failed: false };

  static getDerivedStateFromError() {
    return { failed: true };
  }

  override componentDidCatch(error: unknown) {
    reportFailure(error);
  }

  private readonly retry = () => this.setState({ failed: false });

  override render() {
    return this.state.failed ? this.props.fallback(this.retry) : this.props.children;
  }
}
