import {fileStore} from '@/platform/services/fileStore';
import {named, type ValueOf} from './named';
import {withinScope} from './sessionScope';

// Pictures in the hosted file store.

/** A profile picture belongs to an organisation or a user. Each has one file there, which a new picture replaces. */
export const UPLOAD_TYPE = named('ORG', 'USER');
const folders = {ORG: 'OrgProfiles', USER: 'UserProfiles'} as const;

/** How many pictures can be added to a form at once. */
export const MAX_SELECTED_IMAGE = 4;

/** Whether a picture lies on the phone and is still to be uploaded. */
export const isLocalFilePath = (value: unknown): value is string =>
  typeof value === 'string' && !value.startsWith('http');

export const uploadFileToFirebase = (mimeType: string, pathOrLink: string, localFile: string) =>
  withinScope(fileStore.upload(pathOrLink, localFile, mimeType));
export const uploadImage = (localFile: string, type: ValueOf<typeof UPLOAD_TYPE>, id: string) =>
  uploadFileToFirebase('image/jpeg', `${folders[type]}/${id}.jpg`, localFile);
export const deleteImage = (path: string) => withinScope(fileStore.delete(path));

/** Reads the type of a picture from its data address ("data:image/png;…"). Any other address counts as a JPEG. */
export const getMimeTypeAndExtension = (uri: string) => {
  const extension = /data:image\/(.*?);/.exec(uri)?.[1] ?? 'jpg';
  return {mimeType: `image/${extension}`, extension};
};
