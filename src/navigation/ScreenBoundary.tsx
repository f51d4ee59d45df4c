import { Component, type ReactNode } from 'react';

import { LoadFailedView } from '../common/components/LoadFailedView';

/** A screen that fails while it is drawn stands alone with that: the person can try again, or go back. */
export class ScreenBoundary extends Component<{ children: ReactNode }, { hasFailed: boolean }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError() {
    return { hasFailed: true };
  }

  override render() {
    if (!this.state.hasFailed) return this.props.children;
    return (
      <LoadFailedView
        titleTop="页面出错了"
        titleBottom="请重试，或返回上一页"
        buttonText="重试"
        onRetry={() => this.setState({ hasFailed: false })}
      />
    );
  }
}
