import { Component, type ReactNode } from 'react';

interface ErrorBoundaryProps {
  children: ReactNode;
  /** Stands in for the children once drawing them has failed; `resetError` draws them anew. */
  fallback: (resetError: () => void) => ReactNode;
}

/** React tells only class components of such failures. */
export class ErrorBoundary extends Component<ErrorBoundaryProps, { hasFailed: boolean }> {
  state = { hasFailed: false };

  static getDerivedStateFromError = () => ({ hasFailed: true });

  resetError = () => this.setState({ hasFailed: false });

  render() {
    return this.state.hasFailed ? this.props.fallback(this.resetError) : this.props.children;
  }
}
