import {useTranslation} from 'react-i18next';
import {StyleSheet} from 'react-native';
import {Divider} from '@/common/Divider';
import {theme} from '@/common/theme';
import {Typography} from '@/common/Typography';
import type {WogiProduct} from '@/model/reward';
import {Accordion} from './Accordion';

type GiftCard = Pick<
  WogiProduct,
  | 'isRedemptionInStore'
  | 'isRedemptionOnline'
  | 'redemptionInStoreSteps'
  | 'redemptionOnlineSteps'
  | 'termsAndCondition'
>;

/** The vendor's instructions and terms for a gift card. They are closed at first. */
export const GiftCardTexts = ({giftCard}: {giftCard: GiftCard}) => {
  const {t} = useTranslation();
  const {isRedemptionInStore, isRedemptionOnline, redemptionInStoreSteps, redemptionOnlineSteps} = giftCard;
  const steps =
    (isRedemptionInStore && redemptionInStoreSteps) ||
    (isRedemptionOnline && redemptionOnlineSteps) ||
    t('No steps provided');
  return (
    <>
      <Divider size={1} />
      <Accordion defaultOpen={false} title={t('How To Redeem')} subtitle={t('Read more here')}>
        <Typography.BodyM style={styles.text}>{steps}</Typography.BodyM>
      </Accordion>
      <Divider size={1} />
      <Accordion defaultOpen={false} title={t('Terms and Conditions')} subtitle={t('Read more here')}>
        <Typography.BodyM style={styles.text}>{giftCard.termsAndCondition}</Typography.BodyM>
      </Accordion>
      <Divider size={1} />
    </>
  );
};

const styles = StyleSheet.create({
  text: {paddingHorizontal: theme.spacing.regular, paddingBottom: theme.spacing.small},
});
