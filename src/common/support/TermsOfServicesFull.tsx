import {buildConfig} from '@/platform/buildConfig';
import {WebView} from '@/platform/views/WebView';

export const TermsOfServicesFull = () => <WebView uri={`${buildConfig.WEBSITE_URL}/terms-of-services`} />;
