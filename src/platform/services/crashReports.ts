// Reports of errors go to a hosted service, Bugsnag.
import {buildConfig} from '../buildConfig';
import {Bugsnag} from './bugsnag';
import {localServiceUrl} from './localService';

/** A report that is about to be sent. */
export interface CrashReport {
  setUser(id?: string, email?: string, name?: string): void;
  addMetadata(section: string, values: Record<string, unknown>): void;
}
export interface CrashReporter {
  notify(error: Error, edit: (report: CrashReport) => void): void;
  setUser(id?: string, email?: string, name?: string): void;
}
interface CrashReportOptions {
  codeBundleId?: string;
}

interface Breadcrumb {
  metadata: Record<string, unknown>;
}

/**
 * A report lists what happened before the error ("breadcrumbs"). Requests stand there without their queries. Those for
 * a local file, or by a link that opens a file for anybody, are left out.
 */
const onBreadcrumb = ({metadata}: Breadcrumb) => {
  // the text of a tapped control may be private, such as the link of a gift card
  delete metadata.targetText;
  if (typeof metadata.url !== 'string') return true;
  const [address = '', query = ''] = metadata.url.split('?');
  metadata.url = address;
  return !/^(blob|data|file):/.test(address) && !/token|signature/i.test(query);
};

const silentReporter: CrashReporter = {notify: () => undefined, setUser: () => undefined};

/** Without a local service the client knows the address of the hosted one. */
const endpoints = localServiceUrl
  ? {endpoints: {notify: `${localServiceUrl}/crash-reports`, sessions: `${localServiceUrl}/crash-sessions`}}
  : {};

/** Starts to report errors. A build without the service's key reports nothing. */
export const startCrashReports = (options: CrashReportOptions): CrashReporter => {
  if (!buildConfig.BUGSNAG_API_KEY) return silentReporter;
  try {
    return Bugsnag.start({apiKey: buildConfig.BUGSNAG_API_KEY, ...endpoints, onBreadcrumb, ...options});
  } catch {
    // the client needs the phone's secure store, which fails on some phones; they still have to start
    return silentReporter;
  }
};
