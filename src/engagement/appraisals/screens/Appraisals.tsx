import {useTranslation} from 'react-i18next';
import {FlatList, RefreshControl, StyleSheet} from 'react-native';
import {useDispatch} from 'react-redux';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {theme} from '@/common/theme';
import {Typography} from '@/common/Typography';
import {AppraisalReviewCycleStatus} from '@/model/appraisal';
import {fetchAppraisalCycles} from '@/store/engagement/actions';
import {
  sltEngagementAppraisalIsLoading,
  sltSortedAppraisalReviewCycles,
} from '@/store/engagement/appraisals/appraisalSelectors';
import {EmptyOrNotLoaded} from '../../components/EmptyOrNotLoaded';
import {AppraisalReviewCycleCard} from '../components/AppraisalReviewCycleCard';

/** The review cycles that are running. */
export const Appraisals = () => {
  const {t} = useTranslation();
  const dispatch = useDispatch();
  const cycles = useTypedSelector(sltSortedAppraisalReviewCycles);
  const isLoading = useTypedSelector(sltEngagementAppraisalIsLoading);
  const load = () => dispatch(fetchAppraisalCycles.request());
  return (
    <FlatList
      data={cycles.filter(({status}) => status === AppraisalReviewCycleStatus.RUNNING)}
      keyExtractor={({id}) => id}
      renderItem={({item}) => <AppraisalReviewCycleCard reviewCycle={item} />}
      refreshControl={<RefreshControl refreshing={isLoading} onRefresh={load} />}
      ListEmptyComponent={
        <EmptyOrNotLoaded fetch={fetchAppraisalCycles} retry={load} failure={t('Your appraisals could not be loaded.')}>
          <Typography.BodyM style={styles.empty}>{t('You do not have any pending appraisals.')}</Typography.BodyM>
        </EmptyOrNotLoaded>
      }
    />
  );
};

const styles = StyleSheet.create({empty: {marginTop: theme.spacing.large, textAlign: 'center'}});
