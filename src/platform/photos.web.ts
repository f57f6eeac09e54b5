import {phone} from './browserPhone';
import {requestPermission} from './permissions';
import type {Photo, PhotoChange} from './photos';

const photos = (): Photo[] => [{uri: phone.photo, mimeType: /^data:([^;,]+)/.exec(phone.photo)?.[1] ?? 'image/jpeg'}];

export const pickPhotos = async (_selectionLimit = 1) => photos();

export const takePhoto = async () => {
  if (!(await requestPermission('camera'))) throw new Error('Camera permission denied');
  return photos();
};

/** The picture that a script gave stays as it is. */
export const changePhoto = async (uri: string, _change: PhotoChange) => uri;
