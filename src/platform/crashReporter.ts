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

/** The requests before a crash stand in its report without their queries: these open payslips and photos. */
export const onBreadcrumb = ({metadata}: Breadcrumb) => {
  if (typeof metadata.url === 'string') metadata.url = metadata.url.replace(/[?#].*/s, '');
};

/** Without a key nothing is reported. */
export const silentCrashReporter: CrashReporter = {notify: () => undefined, setUser: () => undefined};

/** Only a local service is named: the hosted one is the client's own default. */
export const crashEndpoints = localServiceUrl
  ? {endpoints: {notify: `${localServiceUrl}/crash-reports`, sessions: `${localServiceUrl}/crash-sessions`}}
  : {};
