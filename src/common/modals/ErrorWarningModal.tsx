import {useTranslation} from 'react-i18next';
import {StyleSheet} from 'react-native';
import {openAddress} from '@/platform/links';
import {ButtonStatus} from '../buttons/RoundedButton';
import {Text} from '../Text';
import {Touchable} from '../Touchable';
import {GenericModal} from './GenericModal';

interface ErrorWarningModalProps {
  closeModal: () => void;
  title: string;
  descriptionText: string;
  buttonText?: string;
  onPress?: () => void;
  link?: string;
  linkTitle?: string;
}

/** Tells why the service has refused something, with a link to read more. */
export const ErrorWarningModal = ({
  closeModal,
  title,
  descriptionText,
  buttonText,
  onPress,
  link,
  linkTitle,
}: ErrorWarningModalProps) => {
  const {t} = useTranslation();
  return (
    <GenericModal
      exitCross
      closeModal={closeModal}
      title={title}
      description={descriptionText}
      buttonText={buttonText || t('Got it')}
      buttonPress={onPress}
      buttonStatus={ButtonStatus.REJECTED}
    >
      {link ? (
        <Touchable
          accessibilityRole="link"
          style={styles.link}
          onPress={() => {
            void openAddress(link);
            closeModal();
          }}
        >
          <Text style={styles.linkText}>{linkTitle || t('Learn more here.')}</Text>
        </Touchable>
      ) : null}
    </GenericModal>
  );
};

const styles = StyleSheet.create({
  link: {minHeight: 44, justifyContent: 'center', alignSelf: 'center'},
  linkText: {textAlign: 'center', textDecorationLine: 'underline'},
});
