import {useTranslation} from 'react-i18next';
import {GenericModal} from '../../common/GenericModal';
import {ButtonStatus} from '../../common/RoundedButton';

interface CancelJoinOrgModalProps {
  buttonPress: () => void;
  closeModal: () => void;
}

export const CancelJoinOrgModal = ({buttonPress, closeModal}: CancelJoinOrgModalProps) => {
  const {t} = useTranslation();
  return (
    <GenericModal
      exitCross
      closeModal={closeModal}
      title={t('Withdraw Join Request')}
      description={t('You are about to withdraw your request to join the section. Proceed to do so?')}
      buttonText={t('Withdraw Request!')}
      buttonStatus={ButtonStatus.REJECTED}
      buttonPress={buttonPress}
    />
  );
};
