import {safeFileName} from './fileName';

/** The address carries the file's name behind it, as a path would. */
export const downloadFile = async (address: string, fileName: string) => {
  const response = await fetch(address);
  if (!response.ok) throw new Error(`The file could not be loaded (${response.status})`);
  return `${URL.createObjectURL(await response.blob())}#/${encodeURIComponent(safeFileName(fileName))}`;
};

export const deleteFile = async (path: string) => URL.revokeObjectURL(path.replace(/#.*/, ''));
