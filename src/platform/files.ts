import {File, Paths} from 'expo-file-system';
import {safeFileName} from './fileName';

export const deleteFile = async (path: string) => {
  const file = new File(path);
  if (file.exists) file.delete();
};

/**
 * Saves what an address gives in the app's own folder, where no other app reads payslips, and says where.
 * Any status outside 2xx is a failure, and no failure leaves a file.
 */
export const downloadFile = async (address: string, fileName: string) => {
  const file = new File(Paths.document, safeFileName(fileName));
  try {
    return (await File.downloadFileAsync(address, file, {idempotent: true})).uri;
  } catch (error) {
    await deleteFile(file.uri);
    throw error;
  }
};
