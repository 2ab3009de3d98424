import { Component, type ReactNode } from 'react';
import { CL } from '../../base/services';

interface OverlayBoundaryProps {
  /** Takes away what cannot be shown. */
  onFail: () => void;
  children: ReactNode;
}

/** A fault in one overlay leaves the rest running, as `PageBoundary` does for a page. */
export class OverlayBoundary extends Component<OverlayBoundaryProps, { hasFailed: boolean }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError = () => ({ hasFailed: true });

  override componentDidCatch(error: unknown): void {
    CL.logException('An overlay cannot be shown', error);
    this.props.onFail();
  }

  override render() {
    return !this.state.hasFailed && this.props.children;
  }
}
