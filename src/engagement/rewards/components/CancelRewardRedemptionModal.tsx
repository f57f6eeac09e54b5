import {useTranslation} from 'react-i18next';
import {useDispatch} from 'react-redux';
import {SingleChoiceModal} from '@/common/modals/SingleChoiceModal';
import {cancelRewardRedemptionRequest} from '@/store/engagement/actions';

interface CancelRewardRedemptionModalProps {
  closeModal: () => void;
  redemptionApplicationId: string;
}

export const CancelRewardRedemptionModal = ({
  closeModal,
  redemptionApplicationId,
}: CancelRewardRedemptionModalProps) => {
  const {t} = useTranslation();
  const dispatch = useDispatch();
  return (
    <SingleChoiceModal
      closeModal={closeModal}
      title={t('Cancel Request')}
      text={t('Are you sure you want to cancel this redemption requst? Your coins will be refunded to you.')}
      onConfirm={() => dispatch(cancelRewardRedemptionRequest.request(redemptionApplicationId))}
    />
  );
};
