import { Component, type ReactNode } from 'react';
import { addLog } from '../api/addLog';

export interface Failure {
  error: unknown;
  /** Draws anew what failed. */
  retry: () => void;
}

interface Props {
  children: ReactNode;
  /** Drawn in place of children that failed. */
  fallback: (failure: Failure) => ReactNode;
}

interface State {
  failure?: Pick<Failure, 'error'>;
}

/** Enters it in the server's event log. */
function reportFailure(error: unknown): void {
  const message = error instanceof Error ? (error.stack ?? error.message) : String(error);
  void addLog({ messageType: '1', messageTime: Date.now(), message });
}

/** Keeps a failure to draw from taking the rest of the app with it, and logs it. */
export class FailureBoundary extends Component<Props, State> {
  override state: State = {};

  static getDerivedStateFromError(error: unknown): State {
    return { failure: { error } };
  }

  override componentDidCatch(error: unknown) {
    reportFailure(error);
  }

  private readonly retry = () => this.setState({ failure: undefined });

  override render() {
    const { failure } = this.state;
    return failure ? this.props.fallback({ ...failure, retry: this.retry }) : this.props.children;
  }
}
