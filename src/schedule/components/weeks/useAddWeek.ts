import {useDispatch} from 'react-redux';
import type {Dispatch} from '../../../app/store';
import {useNavigate} from '../../../common/hooks/navigation';
import {ScheduleRoutes} from '../../../core/routes';
import {useTypedSelector} from '../../../core/storeAccess';
import {sltShiftBasedWorkerEnabled} from '../../../profile/state/organisationDetailSelectors';
import {makeOrgMomenttz} from '../../../store/selectors/orgTime';
import {getNextWeek, loadLaterWeeks, sltHasNext} from '../../state/weekList';
import {sltSortedWeeks, sltWeeksLoading} from '../../state/weekSelectors';

/** Gives what opens the creation of the section's next week. It does nothing as long as later weeks may still come. */
export const useAddWeek = () => {
  const dispatch = useDispatch<Dispatch>();
  const navigate = useNavigate();
  const isLoading = useTypedSelector(sltWeeksLoading);
  const hasNext = useTypedSelector(sltHasNext);
  const weeks = useTypedSelector(sltSortedWeeks());
  const momenttz = useTypedSelector(makeOrgMomenttz);
  const isShiftBased = useTypedSelector(sltShiftBasedWorkerEnabled);
  return () => {
    const week = getNextWeek(isLoading, hasNext, weeks, momenttz);
    // a page of the later weeks has failed
    if (!week) return isLoading ? undefined : void dispatch(loadLaterWeeks());
    const isFirst = isShiftBased && !weeks.length;
    navigate(isFirst ? ScheduleRoutes.SHIFT_BASED_CREATE_SCHEDULE : ScheduleRoutes.CREATE_SPLASH, {week});
  };
};
