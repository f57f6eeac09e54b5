import {useRoute, type RouteProp} from '@react-navigation/native';
import {useState} from 'react';
import {useTranslation} from 'react-i18next';
import {UserAvatarWithDayInfo} from '@/common/avatars/UserAvatarWithDayInfo';
import {Divider} from '@/common/Divider';
import {useTypedCachedSelector, useTypedSelector} from '@/common/hooks/useTypedSelector';
import {Typography} from '@/common/Typography';
import {getTzDate, type DateKey} from '@/core/dates';
import {makeOrgMomenttz} from '@/store/profile/orgTime';
import {sltDayAvailabilityForUserOnDateInSection} from '@/store/schedule/employee/availabilitySelectors';
import {mondayOf} from '@/store/schedule/employee/batches';
import {createShiftFormState} from '../components/shiftForm';
import {ShiftForm} from '../components/ShiftForm';

interface CreateShiftParameters {
  /** On whose days the shift takes place. */
  week?: {start?: DateKey};
  dateKey?: DateKey;
  /** Who gets the shift; empty or missing for a shift with open seats. */
  userId?: string;
  isSupportStaff?: boolean;
}

/** New shifts for a week, or one for a person on a day. */
export const CreateShiftForm = () => {
  const {t} = useTranslation();
  const {params} = useRoute<RouteProp<{create: CreateShiftParameters | undefined}, 'create'>>();
  const {week, dateKey, userId, isSupportStaff} = params ?? {};
  const momenttz = useTypedSelector(makeOrgMomenttz);
  const dayAvailability = useTypedCachedSelector(sltDayAvailabilityForUserOnDateInSection, {
    dateKey: dateKey ?? '',
    userId: userId ?? '',
  });
  const [shiftFormState, setShiftFormState] = useState(() => createShiftFormState(momenttz, dateKey, dayAvailability));
  return (
    <ShiftForm
      {...{shiftFormState, setShiftFormState, dateKey, userId, isSupportStaff}}
      weekStart={week?.start ?? mondayOf(dateKey ?? getTzDate(undefined, momenttz))}
      isEmployeeScheduling={Boolean(userId)}
      header={
        <>
          {userId && dateKey ? (
            <>
              <UserAvatarWithDayInfo {...{userId, dateKey, dayAvailability, isSupportStaff}} />
              <Divider />
            </>
          ) : null}
          <Typography.LabelM>{t('CREATE NEW SHIFT')}</Typography.LabelM>
        </>
      }
    />
  );
};
