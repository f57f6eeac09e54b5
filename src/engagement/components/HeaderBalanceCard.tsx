import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {BadgeIcon, getBadgeText} from '@/common/engagement/BadgeIcon';
import {useNavigate} from '@/common/hooks/navigation';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {Icon, type IconName} from '@/common/Icon';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {Touchable} from '@/common/Touchable';
import {sltCurrUser} from '@/store/auth/selectors';
import {sltOwCoinBalance} from '@/store/engagement/rewards/coinSelectors';
import {sltNumOfCreatorNotSeenChanges} from '@/store/engagement/rewards/redemptionSelectors';
import {EngageRoutes} from '@/store/navigation/routes';
import type {ScreenWithoutParams} from '@/store/navigation/screenParams';
import {sltIsFeedbackEnabled} from '@/store/profile/organisationDetailSelectors';
import {CoinAmount} from './coins';

const FeedbackFeelings = () => {
  const {t} = useTranslation();
  const navigate = useNavigate();
  return (
    <Touchable onPress={() => navigate(EngageRoutes.USER_FEEDBACK)} style={styles.feelings}>
      <Icon name="edit-3" size={17} />
      <Text style={styles.feelingsText}>{t('Tell us how you are feeling')}</Text>
    </Touchable>
  );
};

interface TileProps {
  icon: IconName;
  text: string;
  badgeText?: string;
  route: ScreenWithoutParams;
}
const Tile = ({icon, text, badgeText, route}: TileProps) => {
  const navigate = useNavigate();
  return (
    <Touchable onPress={() => navigate(route)} style={styles.tile}>
      <Icon name={icon} size={32} color={theme.color.turquoise} />
      <Text style={styles.tileText}>{text}</Text>
      {badgeText && <BadgeIcon text={badgeText} fontSize={12} width={24} height={20} />}
    </Touchable>
  );
};

/** Greets the user and shows their coins, with buttons to their rewards and transactions. */
export const HeaderBalanceCard = () => {
  const {t} = useTranslation();
  const {firstName = ''} = useTypedSelector(sltCurrUser);
  const balance = useTypedSelector(sltOwCoinBalance);
  const changes = useTypedSelector(sltNumOfCreatorNotSeenChanges);
  const isFeedbackEnabled = useTypedSelector(sltIsFeedbackEnabled);
  return (
    <View style={styles.card}>
      <Text role="heading" numberOfLines={1} adjustsFontSizeToFit style={styles.greeting}>
        {t('Hi, {{firstName}}!', {firstName})}
      </Text>
      <CoinAmount coins={balance} size={24} fontSize={28} />
      <View style={styles.tiles}>
        <Tile
          icon="gift"
          text={t('View My Rewards')}
          badgeText={getBadgeText(changes)}
          route={EngageRoutes.MY_REWARDS}
        />
        <Tile icon="clipboard" text={t('View Transaction History')} route={EngageRoutes.TRANSACTION_HISTORY} />
      </View>
      {isFeedbackEnabled && <FeedbackFeelings />}
    </View>
  );
};

const {color, fontFamily, fontSizes, spacing} = theme;
const styles = StyleSheet.create({
  card: {gap: spacing.mini, padding: spacing.regular, backgroundColor: color.white},
  greeting: {fontFamily: fontFamily.semiBold, fontSize: 28, lineHeight: 36},
  tiles: {flexDirection: 'row', gap: spacing.small, paddingTop: spacing.tiny},
  tile: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.tiny,
    height: 130,
    padding: spacing.tiny,
    borderWidth: 1,
    borderRadius: 7,
    borderColor: color.gray3,
    backgroundColor: color.white,
  },
  tileText: {textAlign: 'center', fontFamily: fontFamily.semiBold},
  feelings: {flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: spacing.tiny, minHeight: 44},
  feelingsText: {fontSize: fontSizes.kilo, textDecorationLine: 'underline'},
});
