import {useTranslation} from 'react-i18next';
import {GenericModal} from '@/common/modals/GenericModal';
import {modalStyles} from '@/common/modals/modalStyles';
import {Text} from '@/common/Text';
import {TextLink} from '@/common/TextLink';
import {HelpArticleLinks} from '@/core/webPages';
import {openAddress} from '@/platform/links';

interface AutoScheduleLockErrorModalProps {
  closeModal: () => void;
  /** The person who is running the automatic scheduling. */
  userName: string;
  /** In whole minutes; null when it is not known. */
  timeRemaining: number | null;
  buttonText?: string;
  onPress?: () => void;
}

/** Tells why shifts can't be changed for some minutes. */
export const AutoScheduleLockErrorModal = ({
  closeModal,
  userName,
  timeRemaining,
  buttonText,
  onPress,
}: AutoScheduleLockErrorModalProps) => {
  const {t} = useTranslation();
  return (
    <GenericModal
      exitCross
      closeModal={closeModal}
      title={
        timeRemaining === null
          ? t('Oops, Please Try Again Later')
          : t('Oops, Please Try Again In Approx. {{timeRemaining}} Minutes', {timeRemaining})
      }
      description={t(
        '{{ userName }} is running auto-scheduling operation at the moment. In the meantime, all shift-related actions such as assigning, approving, deleting, grab shifts, etc, will be blocked for all (staff, manager, and owners).',
        {userName},
      )}
      buttonText={buttonText ?? t('Okay, Got it')}
      buttonPress={onPress}
    >
      <TextLink
        text={t('Read more about restricted actions here')}
        onPress={() => void openAddress(HelpArticleLinks.AUTO_SCHEDULING)}
      />
      <Text style={modalStyles.text}>{t('Please contact {{userName}} if necessary', {userName})}</Text>
    </GenericModal>
  );
};
