// Files that the service makes, such as payslips and timesheets: saving them, and handing them to other apps.
import {deleteFile, downloadFile} from '@/platform/files';
import {shareFile} from '@/platform/share';
import {messageOf} from './apiError';
import i18n from './i18n';
import {notify} from './notify';
import {withTimeout} from './retry';
import {withinScope} from './sessionScope';
import {showToast} from './toast';
import {noop} from './values';

/** In milliseconds. Bad connections need long for a file. */
const LONGEST_TRANSFER = 120_000;

/** Saves a file and returns its path. If the session ends meanwhile, the file is deleted. */
export const download = async (address: string, fileName: string) => {
  const saving = downloadFile(address, fileName);
  try {
    return {filePath: await withTimeout(withinScope(saving), LONGEST_TRANSFER), fileName};
  } catch (error) {
    saving.then(deleteFile).catch(noop);
    throw error;
  }
};

const mimeTypes: Partial<Record<string, string>> = {csv: 'text/comma-separated-values', pdf: 'application/pdf'};

/**
 * Opens the phone's share sheet with a saved file, and deletes the file afterwards. Shows a toast when that fails.
 * The crash report keeps the file's name to itself.
 */
export const shareFromFile = async (filePath: string, type: string, title: string) => {
  try {
    await shareFile(filePath, {mimeType: mimeTypes[type] ?? 'text/plain', title});
  } catch (error) {
    const {code} = error as {code?: string};
    notify(new Error(`Could not share file of ext ${type}`), {errorClass: 'ShareError', code});
    showToast(i18n.t('Error: {{message}}', {message: messageOf(error)}));
  }
};
