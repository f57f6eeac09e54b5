import {useRoute, type RouteProp} from '@react-navigation/native';
import {WebView} from '@/platform/views/WebView';

/** Shows the page that the screen was opened with. */
export const WebViewScreen = () => {
  const {params} = useRoute<RouteProp<{page: {uri: string}}, 'page'>>();
  return <WebView uri={params.uri} />;
};
