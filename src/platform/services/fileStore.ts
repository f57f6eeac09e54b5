import {connectStorageEmulator, deleteObject, getDownloadURL, getStorage, ref, uploadBytes} from 'firebase/storage';
import {firebase, localService} from './firebase';

const store = getStorage(firebase);
// on a bad connection a picture needs long, but nobody waits for the ten minutes that the client would try
store.maxUploadRetryTime = 120_000;
if (localService) connectStorageEmulator(store, localService.hostname, Number(localService.port));

export const fileStore = {
  /** Uploads a local file to a path, or in place of the file behind a download link. Returns its download link. */
  upload: async (pathOrLink: string, localFile: string, mimeType: string) => {
    const target = ref(store, pathOrLink);
    const content = await (await fetch(localFile)).blob();
    await uploadBytes(target, content, {contentType: mimeType});
    return getDownloadURL(target);
  },
  delete: (pathOrLink: string) => deleteObject(ref(store, pathOrLink)),
};
