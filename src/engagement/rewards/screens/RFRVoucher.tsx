import {useTranslation} from 'react-i18next';
import {ScrollView, StyleSheet} from 'react-native';
import {useDispatch} from 'react-redux';
import {useScreenParams} from '@/common/hooks/navigation';
import {BorderedRowItem} from '@/common/info/BorderedRowItem';
import {theme} from '@/common/theme';
import {showModalAction} from '@/store/app/modalActions';
import {ModalTypes} from '@/store/app/modalTypes';
import {EngageRoutes} from '@/store/navigation/routes';
import {GiftCardTexts} from '../components/GiftCardTexts';
import {RedeemButton} from '../components/RedeemButton';
import {useShowSuccess} from '../components/RedemptionSuccess';
import {RewardHead} from '../components/RewardHead';
import {getGiftCardImageSource} from '../components/RewardPicture';

/** A gift card that can be bought with coins. */
export const RFRVoucher = () => {
  const {t} = useTranslation();
  const dispatch = useDispatch();
  const {product, voucherUsage, returnRouteOnRedemptionComplete} = useScreenParams(EngageRoutes.RFR_VOUCHER_DETAILS);
  const {isRedemptionInStore, isRedemptionOnline, validity, validityDays} = product;
  const showSuccess = useShowSuccess(EngageRoutes.RFR_REDEMPTION, t('Your redemption is successful!'));
  const confirm = () =>
    dispatch(
      showModalAction(ModalTypes.CONFIRM_RFR_REDEEM_MODAL, {
        reward: product,
        onSuccess: () => showSuccess({reward: product, returnRouteOnRedemptionComplete}),
      }),
    );
  const usages = {ONE_TIME: t('One Time'), MULTIPLE: t('Multiple')};
  const validities = {
    DAYS: t('{{validityDays}} Days from claim date', {validityDays}),
    BASED_ON_INVENTORY: t('Based on inventory'),
    NEVER: t('Never expires'),
  };
  return (
    <ScrollView bounces={false} style={styles.screen}>
      <RewardHead source={getGiftCardImageSource(product.productImage)} name={product.name} coins={product.coinPrice} />
      <BorderedRowItem header={t('Reward Type')} content={t('Rostiva Fulfilled')} />
      <BorderedRowItem
        header={t('Redemption')}
        content={(isRedemptionInStore && t('In Store')) || (isRedemptionOnline ? t('Online') : '')}
      />
      <BorderedRowItem header={t('Usage')} content={usages[voucherUsage] ?? ''} />
      <BorderedRowItem header={t('Valid For')} content={validities[validity] ?? ''} />
      <GiftCardTexts giftCard={product} />
      <RedeemButton cost={product.coinPrice} confirm={confirm} />
    </ScrollView>
  );
};

const styles = StyleSheet.create({screen: {flex: 1, backgroundColor: theme.color.white}});
