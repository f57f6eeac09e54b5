import {useTranslation} from 'react-i18next';
import {ScrollView, StyleSheet} from 'react-native';
import {useDispatch} from 'react-redux';
import {useScreenParams} from '@/common/hooks/navigation';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {BorderedRowItem} from '@/common/info/BorderedRowItem';
import {TextLink} from '@/common/TextLink';
import {theme} from '@/common/theme';
import {dateDisplayWithLetterMonths, momentLocal} from '@/core/dates';
import {showToast} from '@/core/toast';
import type {WogiVirtualCard} from '@/model/redemption';
import {openAddress} from '@/platform/links';
import {showModalAction} from '@/store/app/modalActions';
import {ModalTypes} from '@/store/app/modalTypes';
import {sltIsLinkOpenedByWogiVirtualCardId} from '@/store/engagement/rewards/redemptionSelectors';
import {EngageRoutes} from '@/store/navigation/routes';
import {GiftCardTexts} from '../components/GiftCardTexts';
import {RewardHead} from '../components/RewardHead';
import {getGiftCardImageSource} from '../components/RewardPicture';
import {StatusWithNote} from '../components/StatusWithNote';

/** A gift card that the user has bought. */
export const RFRWogiVirtualCardDetails = () => {
  const {t} = useTranslation();
  const {virtualCard} = useScreenParams(EngageRoutes.RFR_WOGI_VIRTUAL_CARD_DETAILS);
  const {status, productDetail, coinPrice, expiryDate} = virtualCard;
  const {name, productImage, description, validity} = productDetail;
  const notes = {
    UNDER_REVIEW: t('Note: Your reward is under review. It will take up to 3 working days to process the outcome.'),
    REFUNDED: t('Note: You have been refunded and not able to use this reward anymore. '),
    FULFILLED: undefined,
    IN_PROGRESS: undefined,
  };
  const validities = {
    DAYS: expiryDate ? dateDisplayWithLetterMonths(momentLocal(expiryDate)) : '-',
    BASED_ON_INVENTORY: t('Based on inventory'),
    NEVER: t('Never expires'),
  };
  return (
    <ScrollView bounces={false} style={styles.screen}>
      <RewardHead source={getGiftCardImageSource(productImage)} name={name} coins={coinPrice} />
      {status === 'FULFILLED' && (
        <BorderedRowItem header={t('Reward Link')} content={<RewardLink card={virtualCard} />} />
      )}
      <BorderedRowItem header={t('Description')} content={description || t('No description provided')} />
      <BorderedRowItem header={t('Reward Type')} content={t('Rostiva Fulfilled')} />
      <BorderedRowItem
        header={t('Redemption Status')}
        content={<StatusWithNote status={status} note={notes[status]} />}
      />
      <BorderedRowItem header={t('Valid Till')} content={validities[validity] ?? '-'} />
      <GiftCardTexts giftCard={productDetail} />
    </ScrollView>
  );
};

/** The link of a gift card. Whoever knows it can use the card, so it is shown here and nowhere else. */
const RewardLink = ({card: {id, voucherUrl}}: {card: WogiVirtualCard}) => {
  const {t} = useTranslation();
  const dispatch = useDispatch();
  const isLinkOpened = useTypedSelector(sltIsLinkOpenedByWogiVirtualCardId(id));
  // the phone's own error contains the link, and would send it along with a crash report
  const openLink = () => void openAddress(voucherUrl).catch(() => showToast(t('The link could not be opened.')));
  const ask = () =>
    dispatch(showModalAction(ModalTypes.OPEN_REWARD_LINK_MODAL, {virtualCardId: id, handleOpenLink: openLink}));
  return (
    <TextLink
      text={voucherUrl}
      textStyle={styles.linkText}
      style={styles.link}
      onPress={isLinkOpened ? openLink : ask}
    />
  );
};

const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: theme.color.white},
  link: {alignSelf: 'flex-start'},
  linkText: {textAlign: 'left', textDecorationLine: 'underline'},
});
