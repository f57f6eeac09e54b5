import {useTranslation} from 'react-i18next';
import {useDispatch} from 'react-redux';
import {NotLoaded} from '../../../common/NotLoaded';
import {Spinner} from '../../../common/Spinner';
import {useTypedSelector} from '../../../core/storeAccess';
import {fetchAppraisalCycles, sltEngagementAppraisalIsLoading} from '../../state/appraisals';

/** Stands in place of cycles and questionnaires that are not here, until they come. */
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
