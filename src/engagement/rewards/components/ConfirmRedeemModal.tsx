import {Trans, useTranslation} from 'react-i18next';
import {useDispatch} from 'react-redux';
import {Bold} from '@/common/Bold';
import {useCurrencyFormatter} from '@/common/hooks/useCurrencyFormatter';
import {modalStyles} from '@/common/modals/modalStyles';
import {Text} from '@/common/Text';
import {EngagementRewardType, type EngagementReward} from '@/model/reward';
import {createRewardRedemptionRequest} from '@/store/engagement/actions';
import {SpendCoinsModal} from './SpendCoinsModal';

interface ConfirmRedeemModalProps {
  closeModal: () => void;
  reward: EngagementReward;
  /** Called once the service has accepted the request. */
  onSuccess: () => void;
}

/** Asks before the user requests a reward from the organisation. */
export const ConfirmRedeemModal = ({closeModal, reward, onSuccess}: ConfirmRedeemModalProps) => {
  const {t} = useTranslation();
  const dispatch = useDispatch();
  const {getFormattedCurrency} = useCurrencyFormatter();
  return (
    <SpendCoinsModal
      closeModal={closeModal}
      cost={reward.redemptionCost}
      order={() => dispatch(createRewardRedemptionRequest.request({rewardId: reward.id, onSuccess}))}
    >
      {leftOverBalance => (
        <>
          <Text style={modalStyles.text}>
            {reward.type === EngagementRewardType.CASH ? (
              <Trans
                t={t}
                i18nKey="You will be sending a request to redeem this reward worth <2>{{formattedCashAmount}}</2>. "
                values={{formattedCashAmount: getFormattedCurrency(reward.cashRewardAmount ?? 0)}}
                components={{2: <Bold />}}
              />
            ) : (
              t('You will be sending a request to redeem this reward.')
            )}
          </Text>
          <Text style={modalStyles.text}>
            <Trans
              t={t}
              i18nKey="You will be left with<1> {{leftOverBalance}} coins </1>once you send your request."
              values={{leftOverBalance}}
              components={{1: <Bold />}}
            />
          </Text>
        </>
      )}
    </SpendCoinsModal>
  );
};
