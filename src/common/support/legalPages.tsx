import {buildConfig} from '../../platform/buildConfig';
import {WebView} from '../../platform/WebView';

export const PrivacyPolicyFull = () => <WebView uri={`${buildConfig.WEBSITE_URL}/privacy-policy`} />;
export const TermsOfServicesFull = () => <WebView uri={`${buildConfig.WEBSITE_URL}/terms-of-services`} />;
