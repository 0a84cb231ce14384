import { ErrorReporter } from "orvela_mobile/error_reporter";
import { Component, type ReactNode } from "react";

interface ErrorHandlerProps {
  children: ReactNode;
  /** Shown in place of the children once drawing them has failed; nothing by default. */
  fallback?: ReactNode;
  /** Another value stands for other children, which get a try of their own. */
  contentKey?: string;
}

/** Keeps a failure to draw one part from taking the rest of the screen with it. */
export class ErrorHandler extends Component<ErrorHandlerProps, { hasFailed: boolean }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError() {
    return { hasFailed: true };
  }

  override componentDidCatch(error: unknown) {
    ErrorReporter.captureException(error);
  }

  override componentDidUpdate({ contentKey }: ErrorHandlerProps) {
    if (this.state.hasFailed && contentKey !== this.props.contentKey) this.setState({ hasFailed: false });
  }

  override render() {
    return this.state.hasFailed ? this.props.fallback : this.props.children;
  }
}
