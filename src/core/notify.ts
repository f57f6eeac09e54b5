import {buildConfig, isDev} from '@/platform/buildConfig';
import type {CrashReport, CrashReporter} from '@/platform/services/crashReporter';
import {startCrashReports} from '@/platform/services/crashReports';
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

/** Who the reports are about from now on. */
export const setBugsnagUser = (uid: string, name = '', phone = '') => {
  user = {uid, phone, name};
  getBugsnag().setUser(uid, phone, name);
};

/** Where every unexpected error goes. A record as metadata becomes the report's section "meta". */
export const notify = (error: unknown, metadata?: ReportMetadata) => {
  if (isDev() || isCancelled(error)) return;
  getBugsnag().notify(error instanceof Error ? error : new Error(String(error)), report => {
    report.setUser(user.uid, user.phone, user.name);
    if (typeof metadata === 'function') metadata(report);
    else if (metadata) report.addMetadata('meta', metadata);
  });
};
