import {localServiceUrl} from './localService';

/** One report on its way out. */
export interface CrashReport {
  setUser(id?: string, email?: string, name?: string): void;
  addMetadata(section: string, values: Record<string, unknown>): void;
}
export interface CrashReporter {
  notify(error: Error, edit: (report: CrashReport) => void): void;
  setUser(id?: string, email?: string, name?: string): void;
}
export interface CrashReportOptions {
  codeBundleId?: string;
}

interface Breadcrumb {
  metadata: Record<string, unknown>;
}

/**
 * The requests before a crash stand in its report without their queries. Those for a payslip or a photo don't:
 * a local file, or a link that opens it for everybody.
 */
export const onBreadcrumb = ({metadata}: Breadcrumb) => {
  // a tapped control may show what is its user's alone, such as the link of a gift card
  delete metadata.targetText;
  if (typeof metadata.url !== 'string') return true;
  const [address = '', query = ''] = metadata.url.split('?');
  metadata.url = address;
  return !/^(blob|data|file):/.test(address) && !/token|signature/i.test(query);
};

/** Without a key nothing is reported. */
export const silentCrashReporter: CrashReporter = {notify: () => undefined, setUser: () => undefined};

/** Only a local service is named: the hosted one is the client's own default. */
export const crashEndpoints = localServiceUrl
  ? {endpoints: {notify: `${localServiceUrl}/crash-reports`, sessions: `${localServiceUrl}/crash-sessions`}}
  : {};
