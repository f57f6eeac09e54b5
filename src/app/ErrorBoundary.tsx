import {Component, type ErrorInfo, type PropsWithChildren} from 'react';
import {notify} from '@/core/notify';
import {FallbackErrorOverlay} from './FallbackErrorOverlay';

type ErrorBoundaryProps = PropsWithChildren<{
  /** What the crash report calls the part of the app inside. */
  screen: string;
  /** Called before the part is drawn anew. */
  onRetry?: () => void;
  /** Leaves the part, where that is possible. */
  goBack?: () => void;
}>;

/** Shows the overlay in place of a part of the app that could not be drawn. The rest goes on. */
export class ErrorBoundary extends Component<ErrorBoundaryProps, {error?: Error}> {
  override state: {error?: Error} = {};

  static getDerivedStateFromError = (error: Error) => ({error});

  override componentDidCatch(error: Error, {componentStack}: ErrorInfo) {
    const {screen} = this.props;
    notify(error, {errorClass: 'ErrorBoundary', metadata: {screen, info: componentStack}});
  }

  private readonly retry = () => {
    this.props.onRetry?.();
    this.setState({error: undefined});
  };

  override render() {
    const {error} = this.state;
    const {children, goBack} = this.props;
    return error ? <FallbackErrorOverlay error={error} retry={this.retry} goBack={goBack} /> : children;
  }
}
