import {useTranslation} from 'react-i18next';
import {FlatList, RefreshControl, StyleSheet} from 'react-native';
import {useDispatch} from 'react-redux';
import {theme} from '../../../common/theme';
import {Typography} from '../../../common/Typography';
import {useTypedSelector} from '../../../core/storeAccess';
import {AppraisalReviewCycleStatus} from '../../../store/enums';
import {AppraisalReviewCycleCard} from '../../components/appraisals/AppraisalReviewCycleCard';
import {ReviewNotLoaded} from '../../components/appraisals/ReviewNotLoaded';
import {
  fetchAppraisalCycles,
  sltEngagementAppraisalIsLoading,
  sltEngagementAppraisalState,
} from '../../state/appraisals';
import {sltSortedAppraisalReviewCycles} from '../../state/appraisalSelectors';

/** The review cycles that run. */
export const Appraisals = () => {
  const {t} = useTranslation();
  const dispatch = useDispatch();
  const cycles = useTypedSelector(sltSortedAppraisalReviewCycles);
  const isLoading = useTypedSelector(sltEngagementAppraisalIsLoading);
  const hasFailed = useTypedSelector(state => sltEngagementAppraisalState(state).failure !== undefined);
  return (
    <FlatList
      data={cycles.filter(({status}) => status === AppraisalReviewCycleStatus.RUNNING)}
      keyExtractor={({id}) => id}
      renderItem={({item}) => <AppraisalReviewCycleCard reviewCycle={item} />}
      refreshControl={
        <RefreshControl refreshing={isLoading} onRefresh={() => dispatch(fetchAppraisalCycles.request())} />
      }
      ListEmptyComponent={
        !cycles.length && (isLoading || hasFailed) ? (
          <ReviewNotLoaded />
        ) : (
          <Typography.BodyM style={styles.empty}>{t('You do not have any pending appraisals.')}</Typography.BodyM>
        )
      }
    />
  );
};

const styles = StyleSheet.create({empty: {marginTop: theme.spacing.large, textAlign: 'center'}});
