import {useTranslation} from 'react-i18next';
import {ScrollView, StyleSheet} from 'react-native';
import {useScreenParams} from '@/common/hooks/navigation';
import {useTypedCachedSelector, useTypedSelector} from '@/common/hooks/useTypedSelector';
import {BorderedRowItem} from '@/common/info/BorderedRowItem';
import {theme} from '@/common/theme';
import {dateMonthYearDisplay} from '@/core/dates';
import {getDefaultRemarksText, getTransactionText, signedCoins} from '@/store/engagement/rewards/transactionTexts';
import {EngageRoutes} from '@/store/navigation/routes';
import {makeOrgMomenttz} from '@/store/profile/orgTime';
import {sltUserByIdOrCurrUser} from '@/store/team/selectors';
import {CoinAmount} from '../../components/coins';

export const CoinTransactionHistoryDetail = () => {
  const {t} = useTranslation();
  const {historyItem} = useScreenParams(EngageRoutes.TRANSACTION_HISTORY_DETAIL);
  const changer = useTypedCachedSelector(sltUserByIdOrCurrUser, {userId: historyItem.changedBy ?? ''});
  const momenttz = useTypedSelector(makeOrgMomenttz);
  // the service sends no remarks about gift cards
  const hasRemarks = historyItem.type !== 'RFR_REDEEMED' && historyItem.type !== 'RFR_REFUNDED';
  return (
    <ScrollView bounces={false} style={styles.screen}>
      <BorderedRowItem header={t('Date')} content={dateMonthYearDisplay(momenttz(historyItem.createdAt))} />
      <BorderedRowItem header={t('Description')} content={getTransactionText(historyItem, t, changer)} />
      <BorderedRowItem header={t('Coins')} content={<CoinAmount coins={signedCoins(historyItem)} size={24} />} />
      {hasRemarks && <BorderedRowItem header={t('Remarks')} content={getDefaultRemarksText(historyItem, t, changer)} />}
    </ScrollView>
  );
};

const styles = StyleSheet.create({screen: {flex: 1, backgroundColor: theme.color.white}});
