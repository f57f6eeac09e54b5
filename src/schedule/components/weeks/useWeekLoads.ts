import {useCallback, useEffect, useState} from 'react';
import {useDispatch} from 'react-redux';
import type {Dispatch} from '../../../app/store';
import {useOnAppForeground} from '../../../common/hooks/useOnAppForeground';
import {getDateKey} from '../../../core/dates';
import {useTypedSelector} from '../../../core/storeAccess';
import {fetchDayoffsInOrg} from '../../../leave/state/dayOffOperations';
import {fetchDayOffApplications} from '../../../leave/state/operations';
import {fetchSections} from '../../../profile/state/actions';
import {ALL_SECTIONS} from '../../../store/constants';
import {sltCurrentSectionId} from '../../../store/selectors/sections';
import {fetchSpecialTags} from '../../../timesheet/state/actions';
import {fetchNotes, listOtherSectionShifts, showWeekV3} from '../../state/actions';
import {listDayAvailabilities} from '../../state/availabilityOperations';
import {sltScheduleWeek} from '../../state/viewedWeek';

/** Loads all that the week grid shows, and again for each other week or section. */
export const useWeekLoads = () => {
  const dispatch = useDispatch<Dispatch>();
  const {start, end} = useTypedSelector(sltScheduleWeek);
  const sectionId = useTypedSelector(sltCurrentSectionId);
  const [isLoaded, setIsLoaded] = useState(true);
  const load = useCallback(() => {
    const [from, to] = [getDateKey(start), getDateKey(end)];
    setIsLoaded(true);
    if (sectionId !== ALL_SECTIONS) {
      dispatch(showWeekV3.request({start, end, sectionId}, {onAnswer: setIsLoaded}));
      dispatch(listOtherSectionShifts.request({start: from, end: to, sectionId}));
      void dispatch(listDayAvailabilities({from, to, sectionId}));
      dispatch(fetchNotes.request());
      dispatch(fetchSections.request());
    }
    void dispatch(fetchDayoffsInOrg(from, to));
    void dispatch(fetchDayOffApplications({start: from, end: to}));
    dispatch(fetchSpecialTags.request());
  }, [dispatch, start, end, sectionId]);
  useEffect(load, [load]);
  // a phone keeps the app for days, while colleagues go on planning
  useOnAppForeground(load);
  /** The week's shifts could not be loaded: those who seem to be free may be at work. */
  return {load, hasFailed: !isLoaded};
};
