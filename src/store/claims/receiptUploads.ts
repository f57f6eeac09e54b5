import {safeFileName} from '@/platform/fileName';
import type {Photo} from '@/platform/photos';

const destinationPathBuilder = (uid: string, extension: string, name: string) =>
  `Claim/${uid}/${new Date().toISOString()}/${name}.${extension}`;

/** Gives each photo of a receipt its place in the file store. */
export const toUploads = (uid: string, photos: readonly Photo[]) =>
  photos.map(({uri, mimeType, fileName}, index) => ({
    mimeType,
    filePath: uri,
    uploadPath: destinationPathBuilder(
      uid,
      mimeType.split('/')[1] ?? '',
      fileName ? safeFileName(fileName) : String(index),
    ),
  }));
