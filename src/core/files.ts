import {deleteFile, downloadFile} from '@/platform/files';
import {shareFile} from '@/platform/share';
import {messageOf} from './callService';
import {notify} from './notify';
import {withTimeout} from './retry';
import {withinScope} from './sessionScope';
import {showToast} from './toast';
import {noop} from './values';

/** A file may take its time on a bad connection, but not for ever. */
const LONGEST_TRANSFER = 120_000;

/** Saves a file that the service has made, and says where. One that arrives after the session has ended is deleted. */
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

/** Hands a saved file to the share sheet, after which it is gone. A failure is told here; reports don't name the file. */
export const shareFromFile = async (filePath: string, type: string, title: string) => {
  try {
    await shareFile(filePath, {mimeType: mimeTypes[type] ?? 'text/plain', title});
  } catch (error) {
    const {code} = error as {code?: string};
    notify(new Error(`Could not share file of ext ${type}`), {errorClass: 'ShareError', code});
    showToast(`Error: ${messageOf(error)}`);
  }
};
