import { Component, type ReactNode } from 'react';

interface BoundaryProps {
  /** What shows in its place; nothing unless given. */
  instead?: (retry: () => void) => ReactNode;
  children?: ReactNode;
}

/** What fails while it is drawn fails alone. */
export class Boundary extends Component<BoundaryProps, { hasFailed: boolean }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError() {
    return { hasFailed: true };
  }

  override render() {
    const { instead, children } = this.props;
    if (!this.state.hasFailed) return children;
    return instead?.(() => this.setState({ hasFailed: false }));
  }
}
