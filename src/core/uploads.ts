import {fileStore} from '@/platform/services/fileStore';
import {named, type ValueOf} from './named';
import {withinScope} from './sessionScope';

/** Whose picture it is. Each has one object, which a new picture replaces. */
export const UPLOAD_TYPE = named('ORG', 'USER');
const folders = {ORG: 'OrgProfiles', USER: 'UserProfiles'} as const;

/** The most pictures that one selection may add to a form. */
export const MAX_SELECTED_IMAGE = 4;

/** A picture that was chosen on the phone and is not uploaded yet. */
export const isLocalFilePath = (value: unknown): value is string =>
  typeof value === 'string' && !value.startsWith('http');

export const uploadFileToFirebase = (mimeType: string, pathOrLink: string, localFile: string) =>
  withinScope(fileStore.upload(pathOrLink, localFile, mimeType));
export const uploadImage = (localFile: string, type: ValueOf<typeof UPLOAD_TYPE>, id: string) =>
  uploadFileToFirebase('image/jpeg', `${folders[type]}/${id}.jpg`, localFile);
export const deleteImage = (path: string) => withinScope(fileStore.delete(path));

/** What a picture in a data address is; a JPEG when it can't be told. */
export const getMimeTypeAndExtension = (uri: string) => {
  const extension = /data:image\/(.*?);/.exec(uri)?.[1] ?? 'jpg';
  return {mimeType: `image/${extension}`, extension};
};
