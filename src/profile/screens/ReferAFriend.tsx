import {useEffect} from 'react';
import {useTranslation} from 'react-i18next';
import {ScrollView, StyleSheet, useWindowDimensions, View} from 'react-native';
import {useDispatch} from 'react-redux';
import {OnFocusEvents} from '@/common/hooks/focusEvents';
import {useNavigate} from '@/common/hooks/navigation';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {Icon, type IconName} from '@/common/Icon';
import {ActionBar} from '@/common/layout/ActionBar';
import {Spinner} from '@/common/placeholders/Spinner';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {Touchable} from '@/common/Touchable';
import {Typography} from '@/common/Typography';
import {showToast} from '@/core/toast';
import type {ReferralReward} from '@/model/referralReward';
import {showAlert} from '@/platform/alerts';
import {copyToClipboard} from '@/platform/clipboard';
import {shareText} from '@/platform/share';
import {sltIsLoadingByActionName} from '@/store/app/selectors';
import {ProfileRoutes} from '@/store/navigation/routes';
import {
  fetchReferralRewards,
  generateReferralCode,
  tappedReferralCodeCopied,
  tappedReferralLinkCopied,
  tappedReferralPageOpen,
} from '@/store/profile/actions';
import {sltCountry} from '@/store/profile/organisationDetailSelectors';
import {
  getCurrencyByCountryCode,
  getInvitation,
  getReferralPromotionDescriptionString,
} from '@/store/profile/referralInvitation';
import {sltReferralRewardsByTrigger} from '@/store/profile/referralRewardSelectors';
import {sltOwnUserSettings, sltReferralCode} from '@/store/profile/userSettingSelectors';
import {ReferralPicture} from '../components/ReferralPicture';

/** Lets users invite the owners of other businesses, and tells which rewards they get for it. */
export const ReferAFriend = () => {
  const {t} = useTranslation();
  const dispatch = useDispatch();
  const navigate = useNavigate();
  const {width} = useWindowDimensions();
  const referralCode = useReferralCode();
  const isMakingCode = useIsLoading(generateReferralCode);
  const country = useTypedSelector(sltCountry);
  const {SIGNUP, ACTIVATION, CONVERSION} = useTypedSelector(sltReferralRewardsByTrigger);
  useEffect(() => void dispatch(fetchReferralRewards.request()), [dispatch]);

  const tellNoCode = () => showAlert(t('No referral code found. Please contact us for assistance.'));
  const copyLink = async () => {
    if (!referralCode) return tellNoCode();
    await copyToClipboard(referralCode);
    showToast(t('Referral code copied!'));
    dispatch(tappedReferralCodeCopied());
  };
  const shareLinkWithReferral = async () => {
    if (!referralCode) return tellNoCode();
    try {
      await shareText(getInvitation(referralCode, SIGNUP, country));
      dispatch(tappedReferralLinkCopied());
    } catch {
      showAlert(t('Error'), t('Unable to create referral link. Please chat with us for further assistance.'));
    }
  };

  return (
    <View style={styles.screen}>
      <OnFocusEvents onFocusHandler={() => dispatch(tappedReferralPageOpen())} />
      <ScrollView>
        <ReferralPicture size={width} />
        <View style={styles.content}>
          <Typography.BodyL role="heading" color={theme.color.navy} style={styles.heading}>
            {t('Invite your business owner friends to Rostiva and you both get rewards!')}
          </Typography.BodyL>
          <Step icon="send" title={t('Invite your friend')} text={t('They get ')} reward={SIGNUP} />
          <Step icon="users" title={t('Their first 2 staff clock in')} text={t('You get ')} reward={ACTIVATION} />
          <Step icon="credit-card" title={t('They pay for a plan')} text={t('You get ')} reward={CONVERSION} />
          <Typography.LabelM style={styles.caption}>{t('Your Referral Code')}</Typography.LabelM>
          <Touchable
            accessibilityLabel={`${t('Your Referral Code')} ${referralCode ?? ''}`}
            onPress={() => void copyLink()}
            style={styles.code}
          >
            {referralCode || !isMakingCode ? (
              <Text style={styles.codeText}>{referralCode}</Text>
            ) : (
              <Spinner size="small" height={24} />
            )}
            <Icon name="copy" size={20} color={theme.color.turquoise} />
          </Touchable>
          <Touchable
            accessibilityRole="link"
            onPress={() => navigate(ProfileRoutes.REFER_A_FRIEND_HELP)}
            style={styles.help}
          >
            <Icon name="help-circle" size={20} color={theme.color.turquoise} />
            <Text style={styles.helpText}>{t('How does this work?')}</Text>
          </Touchable>
        </View>
      </ScrollView>
      <ActionBar text={t('Share Invite Link')} onPress={() => void shareLinkWithReferral()} />
    </View>
  );
};

/** Returns the user's referral code. If they have none, the service makes one. */
const useReferralCode = () => {
  const dispatch = useDispatch();
  const referralCode = useTypedSelector(sltReferralCode);
  const isMissing = useTypedSelector(state => Boolean(sltOwnUserSettings(state)) && !sltReferralCode(state));
  useEffect(() => {
    if (isMissing) dispatch(generateReferralCode.request());
  }, [dispatch, isMissing]);
  return referralCode;
};

const useIsLoading = ({request}: typeof fetchReferralRewards | typeof generateReferralCode) =>
  useTypedSelector(state => sltIsLoadingByActionName(state, {actionNames: [request.type]}));

interface StepProps {
  icon: IconName;
  title: string;
  /** The beginning of a sentence that ends with the reward. */
  text: string;
  reward?: ReferralReward;
}

const Step = ({icon, title, text, reward}: StepProps) => {
  const currency = getCurrencyByCountryCode(useTypedSelector(sltCountry));
  const isLoading = useIsLoading(fetchReferralRewards);
  return (
    <View style={styles.step}>
      <Icon name={icon} size={24} color={theme.color.turquoise} />
      <View style={styles.grow}>
        <Text style={styles.stepTitle}>{title}</Text>
        {reward || !isLoading ? (
          <Typography.BodyS>{text + getReferralPromotionDescriptionString(reward, currency)}</Typography.BodyS>
        ) : (
          <Spinner size="small" height={20} style={styles.awaited} />
        )}
      </View>
    </View>
  );
};

const {color, fontFamily, fontSizes, spacing} = theme;
const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: color.white},
  content: {gap: spacing.small, padding: spacing.regular},
  heading: {textAlign: 'center', fontFamily: fontFamily.bold},
  step: {flexDirection: 'row', alignItems: 'center', gap: spacing.small},
  grow: {flex: 1},
  awaited: {alignItems: 'flex-start'},
  stepTitle: {fontFamily: fontFamily.semiBold},
  caption: {textAlign: 'center'},
  code: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.mini,
    minHeight: 56,
    paddingHorizontal: spacing.small,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: color.gray3,
  },
  codeText: {flexShrink: 1, fontFamily: fontFamily.bold, fontSize: fontSizes.mega},
  help: {flexDirection: 'row', alignItems: 'center', alignSelf: 'center', gap: spacing.tiny, minHeight: 44},
  helpText: {fontFamily: fontFamily.semiBold, color: color.turquoise},
});
