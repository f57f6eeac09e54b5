import {WebView as NativeWebView} from 'react-native-webview';

/** Shows a web page in place of a screen. Sound and video wait for a tap. */
export const WebView = ({uri}: {uri: string}) => (
  <NativeWebView key={uri} source={{uri}} startInLoadingState mediaPlaybackRequiresUserAction />
);
