import {useEffect} from 'react';
import {useTranslation} from 'react-i18next';
import {StyleSheet} from 'react-native';
import {useDispatch} from 'react-redux';
import {HeaderBackButton} from '@/common/header/headerButtons';
import {useHeader} from '@/common/header/useHeader';
import {useNavigate, useScreenParams} from '@/common/hooks/navigation';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {KeyboardScreen} from '@/common/layout/KeyboardScreen';
import {OtpCodeInput} from '@/common/phone/OtpCodeInput';
import {Typography} from '@/common/Typography';
import {phoneNumberDisplay} from '@/core/texts';
import {showModalAction} from '@/store/app/modalActions';
import {ModalTypes} from '@/store/app/modalTypes';
import {sltCurrUserPhoneNumber} from '@/store/auth/selectors';
import {ProfileRoutes} from '@/store/navigation/routes';
import {cancelChangeNumber, verifyChangePhoneNumberPin} from '@/store/profile/actions';
import {sltChangeNumberLoading, sltChangeNumberRequestId} from '@/store/profile/selectors';
import {ChangeNumberLoader} from '../components/ChangeNumberLoader';

/** The last step of changing the phone number: asks for the code that was sent to the new one. */
export const EnterCodeScreen = () => {
  const {t} = useTranslation();
  const dispatch = useDispatch();
  const navigate = useNavigate();
  const {oldNumber, newNumber} = useScreenParams(ProfileRoutes.CHANGE_NUMBER_ENTER_CODE);
  const phoneNumber = useTypedSelector(sltCurrUserPhoneNumber) ?? '';
  const isLoading = useTypedSelector(sltChangeNumberLoading);
  const requestId = useTypedSelector(sltChangeNumberRequestId);

  useEffect(() => {
    if (phoneNumber !== oldNumber) navigate(ProfileRoutes.MAIN);
    else if (!requestId) navigate(ProfileRoutes.CHANGE_PHONE_NUMBER_INFO);
  }, [navigate, phoneNumber, oldNumber, requestId]);

  const showCancelModal = () =>
    dispatch(
      showModalAction(ModalTypes.ERROR_WARNING_MODAL, {
        title: t('Cancel the process?'),
        descriptionText: t(
          'Are you sure you want to cancel the process in between? \n Your number will not be changed',
        ),
        buttonText: t('Go back'),
        onPress: () => requestId && dispatch(cancelChangeNumber.request(requestId)),
      }),
    );
  useHeader({left: <HeaderBackButton onPress={showCancelModal} />});

  if (isLoading) return <ChangeNumberLoader />;
  return (
    <KeyboardScreen>
      <Typography.BodyL style={styles.text}>
        {t('Please enter the PIN we sent to\n {{numDisplay}}', {numDisplay: phoneNumberDisplay(newNumber)})}
      </Typography.BodyL>
      <OtpCodeInput
        onFulfill={pinCode =>
          requestId &&
          dispatch(verifyChangePhoneNumberPin.request({requestId, payload: {oldNumber, newNumber, pinCode}}))
        }
      />
    </KeyboardScreen>
  );
};

const styles = StyleSheet.create({text: {textAlign: 'center'}});
