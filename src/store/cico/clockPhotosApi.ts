import {api} from '@/core/api';
import {exponentialBackoff} from '@/core/retry';
import {putFile} from '@/platform/files';

const contentType = 'image/jpeg';

/** An address that takes one picture under this name, for a short while and without a token. */
export const getUploadUrl = async (name: string) =>
  (await api.post<string>('/upload/presigned-url', {name, contentType}, {repeatable: true})).data;

/** Sends a picture for as long as nobody answers, and gives the link under which it is kept. */
export const uploadPhoto = async (presignedUrl: string, localFile: string, signal: AbortSignal) => {
  const {status, body} = await exponentialBackoff(attempt => putFile(presignedUrl, localFile, contentType, attempt), {
    growTimeout: true,
    signal,
  });
  if (status < 200 || status > 299) throw new Error(`HTTP error! status: ${status}, body: ${body}`);
  return presignedUrl.replace(/\?.*/, '');
};
