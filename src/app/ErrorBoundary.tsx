import { Component, type ReactNode } from 'react';
import { KivLog } from '#/shell/log';

interface Props {
  /** Names the place in the log. */
  name: string;
  fallback?: ReactNode;
  children: ReactNode;
}

/** Keeps an error in one part of the application from taking down the rest. */
export class ErrorBoundary extends Component<Props, { failed: boolean }> {
  override state = { failed: false };

  static getDerivedStateFromError() {
    return { failed: true };
  }

  override componentDidCatch(error: Error) {
    KivLog.e(this.props.name, error);
  }

  override render() {
    return this.state.failed ? this.props.fallback : this.props.children;
  }
}
