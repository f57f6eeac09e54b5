import {buildConfig} from '@/platform/buildConfig';
import {WebView} from '@/platform/views/WebView';

/** The web site's form for one more organisation. */
export const NewOrganisation = () => <WebView uri={`${buildConfig.WEBSITE_URL}/new-organisation`} />;
