import {useTranslation} from 'react-i18next';
import {checkIsLockedTz, dateDisplayWithLetterMonths, type DateKey} from '@/core/dates';
import {showToast} from '@/core/toast';
import {sltIsManagerOrOwner} from '@/store/auth/selectors';
import {sltTimesheetLockDate} from '@/store/profile/organisationDetailSelectors';
import {makeOrgMomenttz} from '@/store/profile/orgTime';
import {TIMESHEET_LOCK_MESSAGE} from '@/store/schedule/grid/lockedDays';
import {useTypedSelector} from '../hooks/useTypedSelector';

/**
 * Tells whether leave on a day is locked, and whether the user can change it at all. An action wrapped in `unlessLocked`
 * only explains the lock while there is one.
 */
export const useLeaveLock = (date: DateKey) => {
  const {t} = useTranslation();
  const momenttz = useTypedSelector(makeOrgMomenttz);
  const lockDate = useTypedSelector(sltTimesheetLockDate);
  const isLocked = checkIsLockedTz(lockDate, momenttz(date));
  const explain = () => showToast(t(TIMESHEET_LOCK_MESSAGE, {date: dateDisplayWithLetterMonths(momenttz(lockDate))}));
  const isReadOnly = !useTypedSelector(sltIsManagerOrOwner) || isLocked;
  return {isLocked, isReadOnly, unlessLocked: (act: () => void) => (isLocked ? explain : act)};
};
