/** One report on its way out. */
export interface CrashReport {
  setUser(id: string, email: string, name: string): void;
  addMetadata(section: string, values: Record<string, unknown>): void;
}

export interface CrashReporter {
  notify(error: unknown, edit: (report: CrashReport) => void): void;
  setUser(id: string, email: string, name: string): void;
}

const silent: CrashReporter = {notify: () => undefined, setUser: () => undefined};

export const startCrashReports = (_options: {codeBundleId?: string}): CrashReporter => silent;
