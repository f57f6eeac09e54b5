import {buildConfig} from '@/platform/buildConfig';
import {WebView} from '@/platform/views/WebView';

/** The web site's form for a new business. */
export const NewOrganisationComponent = () => <WebView uri={`${buildConfig.WEBSITE_URL}/sign-up`} />;
