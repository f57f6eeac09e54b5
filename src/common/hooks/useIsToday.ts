import type {MomentInput} from 'moment';
import {getToday, getTzDate, type OrgMomenttz} from '@/core/dates';
import {useTypedSelector} from './useTypedSelector';

/** Returns whether a time lies on the present day in the zone of `momenttz`, and draws the component again at midnight. */
export const useIsToday = (time: MomentInput, momenttz: OrgMomenttz) =>
  useTypedSelector(() => getToday(momenttz)) === getTzDate(time, momenttz);
