import {useCallback, useRef, useState} from 'react';
import {uploadFileToFirebase} from '@/core/uploads';

interface UploadItem {
  mimeType: string;
  /** Where it goes, or the link of what it replaces. */
  uploadPath: string;
  /** The local file. */
  filePath: string;
}

/** Uploads several files at once: all their links, in the order of the files, or the failure of the first that fails. */
export const useFirebaseBulkUpload = (onUploaded: (links: readonly string[]) => void) => {
  const [isUploading, setIsUploading] = useState(false);
  const [links, setLinks] = useState<readonly string[]>([]);
  const listener = useRef(onUploaded);
  listener.current = onUploaded;

  const upload = useCallback(async (items: readonly UploadItem[]) => {
    setIsUploading(true);
    setLinks([]);
    try {
      const uploaded = await Promise.all(
        items.map(({mimeType, uploadPath, filePath}) => uploadFileToFirebase(mimeType, uploadPath, filePath)),
      );
      setLinks(uploaded);
      listener.current(uploaded);
      return uploaded;
    } finally {
      setIsUploading(false);
    }
  }, []);
  return [upload, isUploading, links] as const;
};
