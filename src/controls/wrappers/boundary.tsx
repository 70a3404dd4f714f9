import { Component, type ReactNode } from 'react';

interface BoundaryProps {
  /** Whenever they are drawn anew, what has failed gets another try. */
  readonly children?: ReactNode;
  /** Drawn in the place of what has failed; nothing when absent. */
  readonly instead?: (retry: () => void) => ReactNode;
  readonly onError?: () => void;
}

interface BoundaryState {
  readonly hasFailed: boolean;
}

/** Without one around it, a view that fails takes the whole screen along. */
export class Boundary extends Component<BoundaryProps, BoundaryState> {
  static getDerivedStateFromError = (): BoundaryState => ({ hasFailed: true });

  override state: BoundaryState = { hasFailed: false };

  private readonly retry = () => this.setState({ hasFailed: false });

  override componentDidCatch() {
    this.props.onError?.();
  }

  override componentDidUpdate(before: BoundaryProps, { hasFailed }: BoundaryState) {
    if (hasFailed && this.state.hasFailed && before.children !== this.props.children) this.retry();
  }

  override render() {
    const { children, instead } = this.props;
    return this.state.hasFailed ? instead?.(this.retry) : children;
  }
}
