import Bugsnag from '@bugsnag/js';
import {buildConfig} from '../buildConfig';
import {
  crashEndpoints,
  onBreadcrumb,
  silentCrashReporter,
  type CrashReporter,
  type CrashReportOptions,
} from './crashReporter';

export const startCrashReports = (options: CrashReportOptions): CrashReporter =>
  buildConfig.BUGSNAG_API_KEY
    ? Bugsnag.start({apiKey: buildConfig.BUGSNAG_API_KEY, ...crashEndpoints, onBreadcrumb, ...options})
    : silentCrashReporter;
