import {useNavigation} from '@react-navigation/native';
import {isValidPhoneNumber} from 'libphonenumber-js';
import {useEffect, useEffectEvent, useState} from 'react';
import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {useDispatch} from 'react-redux';
import {Button} from '@/common/buttons/Button';
import {useNavigate} from '@/common/hooks/navigation';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {KeyboardScreen} from '@/common/layout/KeyboardScreen';
import {PhoneNumberInput} from '@/common/phone/PhoneNumberInput';
import {Typography} from '@/common/Typography';
import {sltCurrUserPhoneNumber} from '@/store/auth/selectors';
import {ProfileRoutes} from '@/store/navigation/routes';
import {changePhoneNumber} from '@/store/profile/actions';
import {sltChangeNumberLoading, sltChangeNumberRequestId, sltRequestedPhoneNumber} from '@/store/profile/selectors';
import {ChangeNumberLoader} from '../components/ChangeNumberLoader';

/** The second step of changing the phone number: asks for the new one, to which the service sends a code. */
export const InputScreen = () => {
  const {t} = useTranslation();
  const dispatch = useDispatch();
  const navigation = useNavigation();
  const navigate = useNavigate();
  const oldNumber = useTypedSelector(sltCurrUserPhoneNumber) ?? '';
  const isLoading = useTypedSelector(sltChangeNumberLoading);
  const requestId = useTypedSelector(sltChangeNumberRequestId);
  const requestedNumber = useTypedSelector(sltRequestedPhoneNumber);
  const [newNumber, setNewNumber] = useState('');

  const enterCode = useEffectEvent(() => {
    // the screen for the code may already lie above this one, and be waiting for an answer of its own
    if (navigation.isFocused()) {
      navigate(ProfileRoutes.CHANGE_NUMBER_ENTER_CODE, {oldNumber, newNumber: requestedNumber});
    }
  });
  useEffect(() => {
    if (!isLoading && requestId) enterCode();
  }, [isLoading, requestId]);

  return (
    <View style={styles.screen}>
      <KeyboardScreen>
        <Typography.BodyM>{t('Current Phone Number')}</Typography.BodyM>
        <PhoneNumberInput disabled initialPhoneNumber={oldNumber} />
        <Typography.BodyM>{t('New Phone Number')}</Typography.BodyM>
        <PhoneNumberInput onChangeNumber={setNewNumber} />
        <Button
          text={t('Continue')}
          disabled={!isValidPhoneNumber(newNumber)}
          onPress={() => dispatch(changePhoneNumber.request({oldNumber, newNumber}))}
          style={styles.button}
        />
      </KeyboardScreen>
      {isLoading && (
        <View style={StyleSheet.absoluteFill}>
          <ChangeNumberLoader />
        </View>
      )}
    </View>
  );
};

const styles = StyleSheet.create({screen: {flex: 1}, button: {marginTop: 'auto', borderRadius: 8}});
