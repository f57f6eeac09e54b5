import {useCallback, useRef, useState} from 'react';
import {uploadFileToFirebase} from '@/core/uploads';

interface UploadItem {
  mimeType: string;
  /** A path in the file store, or the link of the file to replace. */
  uploadPath: string;
  /** The address of the file on the phone. */
  filePath: string;
}

/**
 * Returns a function that uploads several files at once, whether it is at work, and the links of the last upload. The
 * links come in the order of the files. When one file fails, the whole upload fails.
 */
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
