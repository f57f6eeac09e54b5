import {useTranslation} from 'react-i18next';
import {Field} from '@/common/forms/Field';
import {useScreenParams} from '@/common/hooks/navigation';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {KeyboardScreen} from '@/common/layout/KeyboardScreen';
import {LeaveHead} from '@/common/leave/LeaveHead';
import {useLeaveTypes} from '@/common/leave/useLeaveTypes';
import {Text} from '@/common/Text';
import type {DayOff} from '@/model/leave';
import {getDayOffList} from '@/store/leave/dayOffSelectors';
import {DayTypeLabel} from '@/store/leave/dayTypes';
import {ProfileRoutes} from '@/store/navigation/routes';

/** A day of leave that a manager has given to the signed-in user. */
export const DisplayDayOff = () => {
  const {dayOffId} = useScreenParams(ProfileRoutes.DISPLAY_DAY_OFF);
  const dayOff = useTypedSelector(getDayOffList)[dayOffId];
  return dayOff ? <AssignedDay dayOff={dayOff} /> : null;
};

const AssignedDay = ({dayOff: {userId, date, typeId, dayType, reason}}: {dayOff: DayOff}) => {
  const {t} = useTranslation();
  const {type, typeItems} = useLeaveTypes({userId, typeId, startDate: date, endDate: date});
  return (
    <KeyboardScreen>
      <LeaveHead isTaken userId={userId} startDate={date} endDate={date} typeId={typeId} />
      <Field title={t('Leave Type')}>
        <Text>{typeItems?.[typeId]?.label ?? type?.name ?? ''}</Text>
      </Field>
      <Field title={t('Leave Days')}>
        <Text>{t(DayTypeLabel[dayType])}</Text>
      </Field>
      <Field title={t('Reason')}>
        <Text>{reason || t('No reason added')}</Text>
      </Field>
    </KeyboardScreen>
  );
};
