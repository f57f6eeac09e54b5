import {Directory, File, Paths} from 'expo-file-system';
import {safeFileName} from './fileName';
import {generateUuid} from './random';

/** Where files lie on their way to another app: in the app's own cache, which no other app and no backup reads. */
const downloads = new Directory(Paths.cache, 'downloads');
try {
  // a payslip must not outlive the run of the app that fetched it
  if (downloads.exists) downloads.delete();
} catch {
  // the app starts all the same, and the phone clears its cache by itself
}

export const deleteFile = async (path: string) => {
  const file = new File(path);
  if (file.exists) file.delete();
};

/**
 * Saves what an address gives, and says where. Each file has a folder of its own: two of one name may come at once.
 * Any status outside 2xx is a failure, and no failure leaves a file.
 */
export const downloadFile = async (address: string, fileName: string) => {
  const folder = new Directory(downloads, generateUuid());
  folder.create({intermediates: true});
  const file = new File(folder, safeFileName(fileName));
  try {
    return (await File.downloadFileAsync(address, file)).uri;
  } catch (error) {
    folder.delete();
    throw error;
  }
};

/** Sends a local file as it is, and gives whatever was answered. */
export const putFile = async (address: string, localFile: string, mimeType: string, signal?: AbortSignal) => {
  const headers = {'Content-Type': mimeType};
  // iPhones put off what may go on in the background
  const options = {httpMethod: 'PUT', sessionType: 'foreground', headers, signal} as const;
  const {status, body} = await new File(localFile).upload(address, options);
  return {status, body};
};
