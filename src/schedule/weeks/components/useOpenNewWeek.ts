import {useIsFocused} from '@react-navigation/native';
import {useEffect} from 'react';
import {useStack} from '@/common/hooks/navigation';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import type {DateKey} from '@/core/dates';
import {ScheduleRoutes} from '@/store/navigation/routes';
import {sltCreatedNewWeek} from '@/store/schedule/weeks/weekSelectors';
import {sltCurrentSectionId} from '@/store/sections/sectionSelectors';

/**
 * Opens the current section's week from `start` in place of this screen once it has been created. The answer may come
 * late: then the screen can lie under another one, or be open for another week.
 */
export const useOpenNewWeek = (start: DateKey) => {
  const {replace} = useStack();
  const isFocused = useIsFocused();
  const sectionId = useTypedSelector(sltCurrentSectionId);
  const newWeek = useTypedSelector(sltCreatedNewWeek);
  const isCreated = newWeek.start === start && newWeek.sectionId === sectionId;
  useEffect(() => {
    if (isFocused && isCreated) replace(ScheduleRoutes.WEEKDETAIL, {week: {start}});
  }, [isFocused, isCreated, start, replace]);
};
