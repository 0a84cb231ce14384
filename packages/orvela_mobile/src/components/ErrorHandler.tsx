import { ErrorReporter } from "orvela_mobile/error_reporter";
import { Component, type ReactNode } from "react";

interface ErrorHandlerProps {
  children: ReactNode;
  /** Shown instead of the children after an error. By default nothing. */
  fallback?: ReactNode;
  /** After an error, a new key makes the component try to render its children again. */
  contentKey?: string;
}

/** An error boundary: if its children can't be rendered, the rest of the screen still works. */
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
