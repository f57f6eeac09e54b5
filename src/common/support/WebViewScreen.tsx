import {useTranslation} from 'react-i18next';
import {WebView} from '@/platform/views/WebView';
import {SharedRoutes} from '@/store/navigation/routes';
import {useHeader} from '../header/useHeader';
import {useScreenParams} from '../hooks/navigation';

/** Shows the page that the screen was opened with. */
export const WebViewScreen = () => {
  const params = useScreenParams(SharedRoutes.WEBVIEW);
  const {t} = useTranslation();
  useHeader({title: params.title && t(params.title)});
  return <WebView uri={params.uri} />;
};
