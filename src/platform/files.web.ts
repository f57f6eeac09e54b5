import {safeFileName} from './fileName';

/** Returns an address that ends in the file's name, as a path on a phone does. */
export const downloadFile = async (address: string, fileName: string) => {
  const response = await fetch(address, {cache: 'no-store'});
  if (!response.ok) throw new Error(`The file could not be loaded (${response.status})`);
  return `${URL.createObjectURL(await response.blob())}#/${encodeURIComponent(safeFileName(fileName))}`;
};

export const deleteFile = async (path: string) => URL.revokeObjectURL(path.replace(/#.*/, ''));

export const putFile = async (address: string, localFile: string, mimeType: string, signal?: AbortSignal) => {
  const body = await (await fetch(localFile)).blob();
  const response = await fetch(address, {method: 'PUT', headers: {'Content-Type': mimeType}, body, signal});
  return {status: response.status, body: await response.text()};
};
