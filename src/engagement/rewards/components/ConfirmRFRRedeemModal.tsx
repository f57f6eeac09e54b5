import {Trans, useTranslation} from 'react-i18next';
import {useDispatch} from 'react-redux';
import {Bold} from '@/common/Bold';
import {modalStyles} from '@/common/modals/modalStyles';
import {Text} from '@/common/Text';
import type {WogiProduct} from '@/model/reward';
import {rfrRedemptionRequest} from '@/store/engagement/actions';
import {SpendCoinsModal} from './SpendCoinsModal';

interface ConfirmRFRRedeemModalProps {
  closeModal: () => void;
  reward: WogiProduct;
  /** Called once the service has bought the gift card. */
  onSuccess: () => void;
}

/** Asks before the user buys a gift card. */
export const ConfirmRFRRedeemModal = ({closeModal, reward, onSuccess}: ConfirmRFRRedeemModalProps) => {
  const {t} = useTranslation();
  const dispatch = useDispatch();
  const {id: productId, baseValueAmount: amount, coinPrice} = reward;
  return (
    <SpendCoinsModal
      closeModal={closeModal}
      cost={coinPrice}
      order={() => dispatch(rfrRedemptionRequest.request({data: {productId, amount, coinPrice}, onSuccess}))}
    >
      {leftOverBalance => (
        <>
          <Text style={modalStyles.text}>
            {t('This reward cannot be refunded unless there is a technical issue with it.')}
          </Text>
          <Text style={modalStyles.text}>
            <Trans
              t={t}
              i18nKey="<0>You will be left with</0><1> {{leftOverBalance}} coins </1>"
              values={{leftOverBalance}}
              components={{0: <Text />, 1: <Bold />}}
            />
          </Text>
        </>
      )}
    </SpendCoinsModal>
  );
};
