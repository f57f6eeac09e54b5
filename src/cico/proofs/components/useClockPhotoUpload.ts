import {useEffect, useRef, useState} from 'react';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {withinScope} from '@/core/sessionScope';
import {noop} from '@/core/values';
import {sltCurrUserId} from '@/store/auth/selectors';
import {sltCicoSectionId} from '@/store/cico/cicoSelectors';
import {getUploadUrl, uploadPhoto} from '@/store/cico/clockPhotosApi';

/** Uploads one photo. Its address is fetched ahead, so that the upload starts as soon as the employee confirms. */
export const useClockPhotoUpload = (localFile: string) => {
  const userId = useTypedSelector(sltCurrUserId);
  const sectionId = useTypedSelector(sltCicoSectionId);
  const [name] = useState(() => `ClockPhotos/${userId}/${sectionId}/${new Date().toISOString()}.jpg`);
  const askedAhead = useRef<Promise<string | undefined>>(undefined);
  const running = useRef<AbortController>(undefined);
  const cancel = () => running.current?.abort();

  useEffect(() => {
    askedAhead.current = getUploadUrl(name).catch(noop);
    return cancel;
  }, [name]);

  /** Resolves to the link of the uploaded photo. */
  const upload = async () => {
    const {signal} = (running.current = new AbortController());
    // an address works only once: a second try needs another one, and so does a first try whose address never came
    const presignedUrl =
      (await withinScope(askedAhead.current ?? Promise.resolve(undefined), signal)) ??
      (await withinScope(getUploadUrl(name), signal));
    askedAhead.current = undefined;
    return uploadPhoto(presignedUrl, localFile, signal);
  };
  return {upload, cancel};
};
