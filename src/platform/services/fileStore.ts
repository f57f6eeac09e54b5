import {connectStorageEmulator, deleteObject, getDownloadURL, getStorage, ref, uploadBytes} from 'firebase/storage';
import {firebase, localService} from './firebase';

const store = getStorage(firebase);
// a picture may take its time on a bad connection, but nobody waits for the client's own ten minutes
store.maxUploadRetryTime = 120_000;
if (localService) connectStorageEmulator(store, localService.hostname, Number(localService.port));

export const fileStore = {
  /** Sends a local file to a path, or over the file that a download link names; gives the download link. */
  upload: async (pathOrLink: string, localFile: string, mimeType: string) => {
    const target = ref(store, pathOrLink);
    const content = await (await fetch(localFile)).blob();
    await uploadBytes(target, content, {contentType: mimeType});
    return getDownloadURL(target);
  },
  delete: (pathOrLink: string) => deleteObject(ref(store, pathOrLink)),
};
