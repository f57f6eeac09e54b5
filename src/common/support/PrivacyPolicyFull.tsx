import {buildConfig} from '@/platform/buildConfig';
import {WebView} from '@/platform/views/WebView';

export const PrivacyPolicyFull = () => <WebView uri={`${buildConfig.WEBSITE_URL}/privacy-policy`} />;
