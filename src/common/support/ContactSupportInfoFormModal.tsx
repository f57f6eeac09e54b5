import {useState} from 'react';
import {useTranslation} from 'react-i18next';
import {StyleSheet} from 'react-native';
import {Findable} from '@/platform/views/Findable';
import {sltDetectedCountry, sltIsZorvelPhoneNumberValidationEnabled} from '@/store/app/selectors';
import {isValidNumberOrTestNumberWithCountryCode} from '@/store/auth/phoneNumbers';
import {BUTTON_SIZES, Button} from '../buttons/Button';
import {FramedInput} from '../forms/FramedInput';
import {useTypedSelector} from '../hooks/useTypedSelector';
import {GenericModal} from '../modals/GenericModal';
import {countryOf} from '../phone/countries';
import {Text} from '../Text';
import {theme} from '../theme';
import {useIntercom} from './useIntercom';

interface ContactSupportInfoFormModalProps {
  closeModal: () => void;
  /** The first sentence of the message. */
  infoFormMessageTemplate: string;
}

/** Asks for the phone number by which the support team finds the account of somebody who is not signed in. */
export const ContactSupportInfoFormModal = ({
  closeModal,
  infoFormMessageTemplate,
}: ContactSupportInfoFormModalProps) => {
  const {t} = useTranslation();
  const country = useTypedSelector(sltDetectedCountry);
  const isChecked = useTypedSelector(sltIsZorvelPhoneNumberValidationEnabled);
  const {showIntercom} = useIntercom();
  const [edited, setEdited] = useState<string>();
  const digits = edited ?? countryOf(country).dialCode.slice(1);
  const isValid = !isChecked || isValidNumberOrTestNumberWithCountryCode(`+${digits}`);
  return (
    <GenericModal
      exitCross
      closeModal={closeModal}
      title={t('Input Phone Number')}
      description={t('Input your country code and phone number so that the support team can identify you.')}
    >
      <FramedInput
        value={digits}
        onChangeText={text => setEdited(text.replace(/\D/g, ''))}
        keyboardType="number-pad"
        placeholder={t('Enter number with country code')}
      >
        <Text>+</Text>
      </FramedInput>
      {edited !== undefined && !isValid && (
        <Text role="alert" style={styles.warning}>
          {t('Invalid phone number')}
        </Text>
      )}
      <Findable label="SubmitButton">
        <Button
          text={t('Submit')}
          size={BUTTON_SIZES.MEDIUM}
          disabled={!isValid}
          onPress={() =>
            void showIntercom(
              `${infoFormMessageTemplate} ${t('My number is {{phoneNumber}}.', {phoneNumber: `+${digits}`})}`,
            )
          }
          style={styles.button}
        />
      </Findable>
    </GenericModal>
  );
};

const styles = StyleSheet.create({
  warning: {marginTop: 4, fontSize: theme.fontSizes.milli, color: theme.color.red},
  button: {marginTop: theme.spacing.small},
});
