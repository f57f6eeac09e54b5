import {useTranslation} from 'react-i18next';
import {Image, StyleSheet} from 'react-native';
import {useDispatch} from 'react-redux';
import {RoundedButton} from '@/common/buttons/RoundedButton';
import {PhotoLayout} from '@/common/camera/PhotoLayout';
import {useScreenTracking} from '@/common/hooks/focusEvents';
import {useNavigate, useScreenParams} from '@/common/hooks/navigation';
import {useDelayState} from '@/common/hooks/useDelayState';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {LoadingIndicator} from '@/common/placeholders/LoadingIndicator';
import {Text} from '@/common/Text';
import {TextLink} from '@/common/TextLink';
import {TrackingEventTypes} from '@/core/analytics';
import i18n from '@/core/i18n';
import {notify} from '@/core/notify';
import {isCancelled} from '@/core/sessionScope';
import {showModalAction} from '@/store/app/modalActions';
import {ModalTypes} from '@/store/app/modalTypes';
import {continueCico, setCicoMetadata, setIsWaitingForCicoResponse, setTimeToSubmitPhoto} from '@/store/cico/actions';
import {sltCicoIsSubmitting} from '@/store/cico/cicoSelectors';
import {trackCicoStep} from '@/store/cico/cicoTracking';
import {DailyRoutes} from '@/store/navigation/routes';
import type {Dispatch, GetState} from '@/store/storeAccess';
import {CICO_EVENTS} from '@/store/tracking/criticalFlowTrackings';
import {useLockWhileWaiting} from '../../components/useLockWhileWaiting';
import {useClockPhotoUpload} from '../components/useClockPhotoUpload';
import {usePhotoDeadline} from '../components/usePhotoDeadline';

const ALMOST_THERE = 'Almost there!\nMake sure that your face and location can be identified properly in the photo.';

const uploadProof = (upload: () => Promise<string>) => async (dispatch: Dispatch, getState: GetState) => {
  dispatch(setTimeToSubmitPhoto(null));
  dispatch(setIsWaitingForCicoResponse(true));
  dispatch(trackCicoStep(CICO_EVENTS.PHOTO_UPLOAD_BEGIN));
  try {
    const attachmentLink = await upload();
    dispatch(trackCicoStep(CICO_EVENTS.PHOTO_UPLOAD_SUCCESSFUL));
    dispatch(setCicoMetadata({PHOTO: {attachmentLink}}));
    dispatch(continueCico());
  } catch (error) {
    if (isCancelled(error)) return;
    notify(error);
    const subtitle = i18n.t('Your photo could not be uploaded. Please try again.');
    dispatch(showModalAction(ModalTypes.TEXT_MODAL, {title: i18n.t('Whoops!'), subtitle}));
  }
  // the upload has failed and can be tried again, or the clock action needs another proof first
  if (!sltCicoIsSubmitting(getState())) dispatch(setIsWaitingForCicoResponse(false));
};

/** Shows the photo, and uploads it when the employee confirms it. */
export const Confirm = () => {
  const {t} = useTranslation();
  const dispatch = useDispatch<Dispatch>();
  const navigate = useNavigate();
  const {photo} = useScreenParams(DailyRoutes.PHOTO_CONFIRM);
  const {upload, cancel} = useClockPhotoUpload(photo.path);
  const isWaiting = useLockWhileWaiting(t('Confirm'));
  const isSubmitting = useTypedSelector(sltCicoIsSubmitting);
  const isTakingLong = useDelayState(10_000);
  const timeLeft = usePhotoDeadline();
  useScreenTracking('Photo Confirm', TrackingEventTypes.CRITICAL_FLOW_CICO);

  const retake = () => {
    cancel();
    dispatch(trackCicoStep(CICO_EVENTS.PHOTO_UPLOAD_CANCELLED));
    dispatch(setIsWaitingForCicoResponse(false));
    navigate(DailyRoutes.PHOTO_CAPTURE);
  };

  if (isWaiting) {
    return (
      <LoadingIndicator loadingText={'Uploading your photo. \nPlease wait a moment.'}>
        {isTakingLong && !isSubmitting && (
          <>
            <Text style={styles.prompt}>{t('Upload taking too long?\n').trimEnd()}</Text>
            <TextLink text={t('Retake Photo')} onPress={retake} textStyle={styles.link} />
          </>
        )}
      </LoadingIndicator>
    );
  }
  const whatToDo =
    timeLeft === undefined
      ? t(' Tap “Confirm” to complete the process.')
      : t(' Tap “Confirm” to complete the process before the countdown is over.');
  return (
    <PhotoLayout
      picture={<Image source={{uri: photo.path}} accessibilityLabel={t('Photo')} style={StyleSheet.absoluteFill} />}
      description={t(ALMOST_THERE) + whatToDo}
      timeLeft={timeLeft}
      supportMessage={
        'Hi! I have trouble uploading a photo of the location/myself.\nAction: {{ cicoActionType }}\nTimeclock Method: {{ firstTimeclockMethod }} {{ secondTimeclockMethod }}'
      }
    >
      <RoundedButton long text={t('Confirm')} onPress={() => dispatch(uploadProof(upload))} />
    </PhotoLayout>
  );
};

const styles = StyleSheet.create({
  prompt: {marginTop: 40, textAlign: 'center'},
  link: {textDecorationLine: 'underline'},
});
