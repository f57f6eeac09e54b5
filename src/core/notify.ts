// Crash reports go to a hosted service, Bugsnag. They say which user was affected.
import {buildConfig, isDev} from '@/platform/buildConfig';
import {startCrashReports, type CrashReport, type CrashReporter} from '@/platform/services/crashReports';
import {isCancelled} from './sessionScope';

type ReportMetadata = Record<string, unknown> | ((report: CrashReport) => void);

let client: CrashReporter | undefined;
let user = {uid: '', phone: '', name: ''};

export const initBugsnag = () => {
  const {CODEPUSH_VERSION} = buildConfig;
  client = startCrashReports(CODEPUSH_VERSION === 'undefined' ? {} : {codeBundleId: CODEPUSH_VERSION});
  return client;
};

export const getBugsnag = () => client ?? initBugsnag();

/** Names the user in all reports from now on. */
export const setBugsnagUser = (uid: string, name = '', phone = '') => {
  user = {uid, phone, name};
  getBugsnag().setUser(uid, phone, name);
};

/** Reports an unexpected error. Metadata is a record, which the report shows, or a function that edits the report. */
export const notify = (error: unknown, metadata?: ReportMetadata) => {
  if (isDev() || isCancelled(error)) return;
  getBugsnag().notify(error instanceof Error ? error : new Error(String(error)), report => {
    report.setUser(user.uid, user.phone, user.name);
    if (typeof metadata === 'function') metadata(report);
    else if (metadata) report.addMetadata('meta', metadata);
  });
};
