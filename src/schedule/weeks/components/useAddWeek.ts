import {useDispatch} from 'react-redux';
import {useNavigate} from '@/common/hooks/navigation';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {ScheduleRoutes} from '@/store/navigation/routes';
import {sltShiftBasedWorkerEnabled} from '@/store/profile/organisationDetailSelectors';
import {makeOrgMomenttz} from '@/store/profile/orgTime';
import {loadLaterWeeks} from '@/store/schedule/weeks/weekListOperations';
import {getNextWeek, sltHasNext, sltSortedWeeks, sltWeeksLoading} from '@/store/schedule/weeks/weekSelectors';
import type {Dispatch} from '@/store/storeAccess';

/** Returns a function that opens the creation of the section's next week, unless later weeks are still loading. */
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
    // the later weeks could not be loaded: try again before a week is added
    if (!week) return isLoading ? undefined : void dispatch(loadLaterWeeks());
    const isFirst = isShiftBased && !weeks.length;
    navigate(isFirst ? ScheduleRoutes.SHIFT_BASED_CREATE_SCHEDULE : ScheduleRoutes.CREATE_SPLASH, {week});
  };
};
