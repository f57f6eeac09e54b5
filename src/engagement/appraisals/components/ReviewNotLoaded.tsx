import {useTranslation} from 'react-i18next';
import {useDispatch} from 'react-redux';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {NotLoaded} from '@/common/placeholders/NotLoaded';
import {Spinner} from '@/common/placeholders/Spinner';
import {fetchAppraisalCycles} from '@/store/engagement/actions';
import {sltEngagementAppraisalIsLoading} from '@/store/engagement/appraisals/appraisalSelectors';

/** Replaces a review while its questionnaire is loading, or if it could not be loaded. */
export const ReviewNotLoaded = () => {
  const {t} = useTranslation();
  const dispatch = useDispatch();
  return useTypedSelector(sltEngagementAppraisalIsLoading) ? (
    <Spinner />
  ) : (
    <NotLoaded
      text={t('Your appraisals could not be loaded.')}
      retry={() => dispatch(fetchAppraisalCycles.request())}
    />
  );
};
