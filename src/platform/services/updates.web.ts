import type {UpdateStatus} from './updates';

/** A browser loads the newest code by itself. */
export const fetchUpdate = async (_report: (status: UpdateStatus) => void) => undefined;
export const restart = async () => globalThis.location.reload();
