/*
 * Takes a picture from the camera or the album, resizes it, previews it and uploads it in one go.
 * Local state holds the preview and whether the upload succeeded, while the store tells whether
 * one is running; together they choose which controls are shown. Going on and skipping use the
 * same navigation, which passes the route parameters along.
 */
import {useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {useDispatch} from 'react-redux';
import {ButtonStatus, RoundedButton} from '@/common/buttons/RoundedButton';
import {useNavigate, useScreenParams} from '@/common/hooks/navigation';
import {requestCameraPermission} from '@/common/hooks/permissions';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {OnBoardingBase} from '@/common/layout/OnBoardingBase';
import {Text} from '@/common/Text';
import {TextLink} from '@/common/TextLink';
import {theme} from '@/common/theme';
import {messageOf} from '@/core/apiError';
import {showToast} from '@/core/toast';
import {changePhoto, pickPhotos, takePhoto, type Photo} from '@/platform/photos';
import {sltIsManagerOrOwner, sltIsUpdatingUser} from '@/store/auth/selectors';
import {updateProfilePic} from '@/store/auth/signIn';
import {OnboardingRoutes} from '@/store/navigation/routes';
import type {Dispatch} from '@/store/storeAccess';
import {ProfilePicFrame} from '../components/ProfilePicFrame';

const WIDTH = 500;

/** Lets users add a profile picture, or skip it. The picture is stored as soon as it is chosen. */
export const UploadProfilePic = () => {
  const dispatch = useDispatch<Dispatch>();
  const navigate = useNavigate();
  // Not read here, but handed to the next screen. They carry the signUpInfo that the name screen
  // put together.
  const params = useScreenParams(OnboardingRoutes.UPLOAD_PROFILE_PIC);
  const uploading = useTypedSelector(sltIsUpdatingUser);
  const mayAddStaff = useTypedSelector(sltIsManagerOrOwner);
  const [uploadedImage, setUploadedImage] = useState<string>();
  // Kept apart from the image so that Change Photo can reset this alone: the sources are offered
  // again while the former picture stays in the frame.
  const [uploaded, setUploaded] = useState(false);

  // Called during render with a source, it returns the handler that does the work on a press. Both
  // buttons thus share the resizing, the upload and the handling of errors.
  const takeFrom = (source: () => Promise<readonly Photo[]>) => async () => {
    try {
      const [photo] = await source();
      // An empty list means that there is no photo, for example because the camera was not
      // permitted. The handler then ends without a message and leaves the state as it was.
      if (!photo) return;
      const resized = await changePhoto(photo.uri, {width: WIDTH});
      // Set before the upload, so the preview appears at once. If the upload then yields false,
      // the picture stays in view and the buttons for another try remain.
      setUploadedImage(resized);
      setUploaded(await dispatch(updateProfilePic(resized)));
    } catch (error) {
      // Reached when picking, resizing or uploading throws. Each of these is awaited inside the
      // try; a promise that was merely returned would reject past this point.
      showToast(messageOf(error));
    }
  };
  // A refused permission becomes an empty list, which takeFrom handles like a choice without a
  // photo.
  const camera = async () => ((await requestCameraPermission()) ? takePhoto() : []);
  // Managers and owners add staff first, while others go straight to the last step. The link for
  // skipping calls this too and stays visible during an upload, so nobody has to wait for it.
  const goOn = () => navigate(mayAddStaff ? OnboardingRoutes.ADD_STAFF : OnboardingRoutes.FINISH_SETUP, params);

  return (
    <OnBoardingBase
      hasHeader
      isShortSubText
      titleText="Smile!"
      text="Upload a profile pic"
      childrenStyle={styles.content}
    >
      <ProfilePicFrame uri={uploadedImage} />
      <View style={styles.controls}>
        {uploaded ? (
          <>
            <RoundedButton text="NEXT" onPress={goOn} />
            <RoundedButton text="Change Photo" status={ButtonStatus.SECONDARY} onPress={() => setUploaded(false)} />
          </>
        ) : (
          <>
            {uploading ? (
              <Text style={styles.uploading}>Uploading...</Text>
            ) : (
              <>
                <RoundedButton long text="Take a photo" status={ButtonStatus.SECONDARY} onPress={takeFrom(camera)} />
                <RoundedButton
                  long
                  text="Photo album"
                  status={ButtonStatus.SECONDARY}
                  onPress={takeFrom(() => pickPhotos())}
                />
              </>
            )}
            <TextLink text="I'll upload this later." onPress={goOn} />
          </>
        )}
      </View>
    </OnBoardingBase>
  );
};

/**
 * The minimum height softens the jump in the layout when the two buttons give way to a single line
 * of text during the upload.
 */
const styles = StyleSheet.create({
  content: {gap: theme.spacing.large},
  controls: {minHeight: 156, gap: theme.spacing.small},
  uploading: {textAlign: 'center', fontSize: theme.fontSizes.kilo, color: theme.color.turquoise},
});
