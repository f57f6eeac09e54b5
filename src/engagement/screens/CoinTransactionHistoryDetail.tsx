import {useRoute, type RouteProp} from '@react-navigation/native';
import {useTranslation} from 'react-i18next';
import {ScrollView, StyleSheet} from 'react-native';
import {BorderedRowItem} from '../../common/BorderedRowItem';
import {theme} from '../../common/theme';
import {useTypedCachedSelector, useTypedSelector} from '../../core/storeAccess';
import {makeOrgMomenttz} from '../../store/selectors/orgTime';
import {sltUserByIdOrCurrUser} from '../../team/state/selectors';
import {CoinAmount} from '../components/coins';
import type {EngagementCoinHistory} from '../state/coins';
import {getDefaultRemarksText, getTransactionText, signedCoins} from '../state/transactionTexts';

export const CoinTransactionHistoryDetail = () => {
  const {t} = useTranslation();
  const {historyItem} = useRoute<RouteProp<{detail: {historyItem: EngagementCoinHistory}}, 'detail'>>().params;
  const changer = useTypedCachedSelector(sltUserByIdOrCurrUser, {userId: historyItem.changedBy ?? ''});
  const momenttz = useTypedSelector(makeOrgMomenttz);
  // the service says nothing of gift cards here
  const hasRemarks = historyItem.type !== 'RFR_REDEEMED' && historyItem.type !== 'RFR_REFUNDED';
  return (
    <ScrollView bounces={false} style={styles.screen}>
      <BorderedRowItem header={t('Date')} content={momenttz(historyItem.createdAt).format('D MMM YYYY')} />
      <BorderedRowItem header={t('Description')} content={getTransactionText(historyItem, t, changer)} />
      <BorderedRowItem header={t('Coins')} content={<CoinAmount coins={signedCoins(historyItem)} size={24} />} />
      {hasRemarks && <BorderedRowItem header={t('Remarks')} content={getDefaultRemarksText(historyItem, t, changer)} />}
    </ScrollView>
  );
};

const styles = StyleSheet.create({screen: {flex: 1, backgroundColor: theme.color.white}});
