import {deleteFile, downloadFile} from '../platform/files';
import {shareFile} from '../platform/share';
import {messageOf} from './callService';
import {notify} from './notify';
import {withinScope} from './sessionScope';
import {showToast} from './toast';
import {noop} from './values';

/** Saves a file that the service has made, and says where. One that arrives after the session has ended is deleted. */
export const download = async (address: string, fileName: string) => {
  const saving = downloadFile(address, fileName);
  try {
    return {filePath: await withinScope(saving), fileName};
  } catch (error) {
    saving.then(deleteFile).catch(noop);
    throw error;
  }
};

const mimeTypes: Partial<Record<string, string>> = {csv: 'text/comma-separated-values', pdf: 'application/pdf'};

/** Hands a saved file to the share sheet, and deletes it once that has closed. A failure is told here. */
export const shareFromFile = async (filePath: string, type: string, title: string) => {
  try {
    await shareFile(filePath, {mimeType: mimeTypes[type] ?? 'text/plain', title});
    await deleteFile(filePath);
  } catch (error) {
    notify(error, {errorClass: 'ShareError', context: `Could not share file of ext ${type} from ${filePath}`});
    showToast(`Error: ${messageOf(error)}`);
  }
};
