import {useTranslation} from 'react-i18next';
import {ScrollView, StyleSheet, View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {ButtonStatus, RoundedButton} from '@/common/buttons/RoundedButton';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {Icon} from '@/common/Icon';
import {useIntercom} from '@/common/support/useIntercom';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {Touchable} from '@/common/Touchable';
import {Typography} from '@/common/Typography';
import {HelpArticleLinks} from '@/core/webPages';
import type {ReferralReward} from '@/model/referralReward';
import {openAddress} from '@/platform/links';
import {sltCountry} from '@/store/profile/organisationDetailSelectors';
import {getCurrencyByCountryCode, getReferralPromotionDescriptionString} from '@/store/profile/referralInvitation';
import {sltReferralRewardsByTrigger} from '@/store/profile/referralRewardSelectors';

/** Explains who gets what for an invitation, and when. */
export const ReferAFriendHelp = () => {
  const {t} = useTranslation();
  const {bottom} = useSafeAreaInsets();
  const {showIntercom} = useIntercom();
  const {SIGNUP, ACTIVATION, CONVERSION} = useTypedSelector(sltReferralRewardsByTrigger);
  const currency = getCurrencyByCountryCode(useTypedSelector(sltCountry));
  const worth = (reward?: ReferralReward) => getReferralPromotionDescriptionString(reward, currency);
  const points = [
    t('You can claim your rewards in the form of selected gift vouchers.'),
    t('We will reach out to you with steps on how to claim your voucher(s) once your referrals have been processed.'),
  ];
  return (
    <ScrollView contentContainerStyle={[styles.screen, {paddingBottom: bottom + theme.spacing.regular}]}>
      <Typography.Subheader role="heading" color={theme.color.navy}>
        {t('How does this work?')}
      </Typography.Subheader>
      <Typography.BodyM>
        {t(
          'Share your invite link with your friends. When they sign up for a free account through your link or enter your referral code when signing up, they get {{value}} off any Rostiva plan.',
          {value: worth(SIGNUP)},
        )}
      </Typography.BodyM>
      <Typography.BodyM>
        {t(
          'You get a voucher worth {{activationReward}} after their first two staff clock in (not including themselves), and a voucher worth {{conversionReward}} if they upgrade to any paid plan. The order does not matter.',
          {activationReward: worth(ACTIVATION), conversionReward: worth(CONVERSION)},
        )}
      </Typography.BodyM>
      {points.map(point => (
        <View key={point} style={styles.point}>
          <Typography.BodyM>•</Typography.BodyM>
          <Typography.BodyM style={styles.grow}>{point}</Typography.BodyM>
        </View>
      ))}
      <RoundedButton
        autoLength
        text={t('Terms and Conditions')}
        status={ButtonStatus.SECONDARY}
        onPress={() => void openAddress(HelpArticleLinks.REFERRAL_POLICY)}
      />
      <Touchable onPress={() => void showIntercom()} style={styles.contact}>
        <Icon name="smile" size={20} color={theme.color.turquoise} />
        <Text style={styles.contactText}>{t('Need help? Contact us!')}</Text>
      </Touchable>
    </ScrollView>
  );
};

const {color, fontFamily, spacing} = theme;
const styles = StyleSheet.create({
  screen: {flexGrow: 1, gap: spacing.small, padding: spacing.regular},
  point: {flexDirection: 'row', gap: spacing.tiny},
  grow: {flex: 1},
  contact: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    gap: spacing.tiny,
    minHeight: 44,
    marginTop: 'auto',
  },
  contactText: {fontFamily: fontFamily.semiBold, color: color.turquoise},
});
