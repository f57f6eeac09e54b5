import {buildConfig} from '@/platform/buildConfig';

/** Where a new business signs up. */
export const SIGNUP_URL = `${buildConfig.WEB_APP_URL}/signup?utm_source=zorvel`;
