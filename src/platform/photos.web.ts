import {phone} from './browserPhone';
import {requestPermission} from './permissions';
import type {Photo, PhotoChange} from './photos';

/** Draws the picture anew, so that its file is a JPEG and holds nothing else, as on phones. Unit tests can't draw. */
const redraw = async (uri: string) => {
  if (!globalThis.document) return uri;
  const picture = new Image();
  picture.src = uri;
  await picture.decode();
  const canvas = document.createElement('canvas');
  canvas.width = picture.width;
  canvas.height = picture.height;
  canvas.getContext('2d')?.drawImage(picture, 0, 0);
  return canvas.toDataURL('image/jpeg');
};

export const pickPhotos = async (_selectionLimit = 1): Promise<Photo[]> => [
  {uri: await redraw(phone.photo), mimeType: 'image/jpeg'},
];

export const takePhoto = async () => {
  if (!(await requestPermission('camera'))) throw new Error('Camera permission denied');
  return pickPhotos();
};

/** Keeps the size, so that a script finds the picture that it gave. */
export const changePhoto = (uri: string, _change: PhotoChange) => redraw(uri);
