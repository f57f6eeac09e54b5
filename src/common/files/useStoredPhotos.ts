import {useState} from 'react';
import {messageOf} from '@/core/apiError';
import {isCancelled} from '@/core/sessionScope';
import {showToast} from '@/core/toast';
import {safeFileName} from '@/platform/fileName';
import type {Photo} from '@/platform/photos';
import {sltCurrUserId} from '@/store/auth/selectors';
import {useTypedSelector} from '../hooks/useTypedSelector';
import {useFirebaseBulkUpload} from './useFirebaseBulkUpload';

const toUpload =
  (folder: string) =>
  ({uri, mimeType, fileName}: Photo, index: number) => {
    // photos that other apps have saved often share a name
    const name = fileName ? `${index}-${safeFileName(fileName)}` : index;
    const extension = mimeType.split('/')[1] ?? 'jpg';
    return {mimeType, filePath: uri, uploadPath: `${folder}/${new Date().toISOString()}/${name}.${extension}`};
  };

interface StoredPhotosOptions {
  /** The folder in the file store. Each user's photos lie in a folder of their own inside it. */
  folder: string;
  most: number;
  /** The message for a user who chooses more than `most` photos. */
  tooMany: string;
}

/**
 * The photos of a form. They are stored as soon as they are chosen, and the form sends their links.
 * `field` is for the `MultiAttachmentFieldWithCamera` that shows them.
 */
export const useStoredPhotos = ({folder, most, tooMany}: StoredPhotosOptions) => {
  const uid = useTypedSelector(sltCurrUserId) ?? '';
  const [links, setLinks] = useState<readonly string[]>([]);
  const [upload, isUploading] = useFirebaseBulkUpload(added => setLinks(held => [...held, ...added]));
  const add = async (photos: readonly Photo[]) => {
    if (photos.length + links.length > most) return showToast(tooMany);
    try {
      await upload(photos.map(toUpload(`${folder}/${uid}`)));
    } catch (error) {
      if (!isCancelled(error)) showToast(messageOf(error));
    }
  };
  const remove = (link: string) => () => setLinks(held => held.filter(other => other !== link));
  const selectionLimit = most - links.length;
  const field = {
    attachments: links,
    isUploading,
    maxAttachmentNumber: most,
    imageLibraryOptions: {selectionLimit},
    handleUploadAttachment: add,
    handleDeleteAttachment: remove,
  };
  return {links, add, isUploading, selectionLimit, field};
};
