import {Component, type ErrorInfo, type PropsWithChildren} from 'react';
import {notify} from '@/core/notify';
import {FallbackErrorOverlay} from './FallbackErrorOverlay';

/** Shows the overlay when drawing the app has failed. It stays until the app is started again. */
export class ErrorBoundary extends Component<PropsWithChildren, {error?: Error}> {
  override state: {error?: Error} = {};

  static getDerivedStateFromError = (error: Error) => ({error});

  override componentDidCatch(error: Error, {componentStack}: ErrorInfo) {
    notify(error, {errorClass: 'ErrorBoundary', metadata: {screen: 'App Root', info: componentStack}});
  }

  override render() {
    const {error} = this.state;
    return error ? <FallbackErrorOverlay error={error} /> : this.props.children;
  }
}
