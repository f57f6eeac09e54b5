import {api} from '@/core/api';
import {exponentialBackoff} from '@/core/retry';
import {putFile} from '@/platform/files';

const contentType = 'image/jpeg';

/** Asks for an address to upload one picture under this name. It works for a short while and needs no token. */
export const getUploadUrl = async (name: string) =>
  (await api.post<string>('/upload/presigned-url', {name, contentType}, {repeatable: true})).data;

/** Uploads a picture, again and again until there is an answer. Returns the link to the stored picture. */
export const uploadPhoto = async (presignedUrl: string, localFile: string, signal: AbortSignal) => {
  const {status, body} = await exponentialBackoff(attempt => putFile(presignedUrl, localFile, contentType, attempt), {
    growTimeout: true,
    signal,
  });
  if (status < 200 || status > 299) throw new Error(`HTTP error! status: ${status}, body: ${body}`);
  return presignedUrl.replace(/\?.*/, '');
};
