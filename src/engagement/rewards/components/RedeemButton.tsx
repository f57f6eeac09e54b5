import {useTranslation} from 'react-i18next';
import {StyleSheet} from 'react-native';
import {ButtonStatus, RoundedButton} from '@/common/buttons/RoundedButton';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {theme} from '@/common/theme';
import {showToast} from '@/core/toast';
import {sltOwCoinBalance} from '@/store/engagement/rewards/coinSelectors';
import {sltIsRedeeming} from '@/store/engagement/rewards/redemptionSelectors';
import {useRedemptionRule} from './useRedemptionRule';

interface RedeemButtonProps {
  cost: number;
  /** Asks for a confirmation. Called only if the user may redeem the reward now. */
  confirm: () => void;
}

export const RedeemButton = ({cost, confirm}: RedeemButtonProps) => {
  const {t} = useTranslation();
  const canPay = useTypedSelector(state => (sltOwCoinBalance(state) ?? 0) >= cost);
  const isRedeeming = useTypedSelector(sltIsRedeeming);
  const redeem = useRedemptionRule(confirm);
  const explain = () =>
    showToast(t('Oh no! You have insufficient coins to redeem this reward. Gain more by completing challenges!'), 4000);
  return (
    <RoundedButton
      long
      text={isRedeeming ? t('Processing...') : t('Redeem!')}
      status={canPay || isRedeeming ? ButtonStatus.PRIMARY : ButtonStatus.DISABLED}
      disabled={isRedeeming}
      onPress={redeem}
      onDisabledPress={explain}
      style={styles.button}
    />
  );
};

const styles = StyleSheet.create({button: {marginVertical: theme.spacing.medium}});
