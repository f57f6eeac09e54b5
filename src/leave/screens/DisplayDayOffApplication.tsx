import {useRoute, type RouteProp} from '@react-navigation/native';
import {useTranslation} from 'react-i18next';
import {useDispatch} from 'react-redux';
import {IconButton} from '@/common/buttons/IconButton';
import {Field} from '@/common/forms/Field';
import {useTypedCachedSelector, useTypedSelector} from '@/common/hooks/useTypedSelector';
import {KeyboardScreen} from '@/common/layout/KeyboardScreen';
import {Text} from '@/common/Text';
import {showModalAction} from '@/store/app/modalActions';
import {ModalTypes} from '@/store/app/modalTypes';
import {sltDayOffApplicationFromId} from '@/store/leave/applicationSelectors';
import {getDayOffList} from '@/store/leave/dayOffSelectors';
import {byDate, getDayOffApplicationPeriodString} from '@/store/leave/dayTypes';
import {sltDayOffTypeFromId} from '@/store/leave/leaveTypeSelectors';
import type {Dispatch} from '@/store/storeAccess';
import {ApplicationReason} from '../components/ApplicationReason';
import {DayTypeSummary} from '../components/DayTypeSummary';
import {LeaveProgress} from '../components/LeaveProgress';
import {DisplayDayOff} from './DisplayDayOff';

/** A day of leave, and the application that it came from unless a manager assigned it. */
type TakenLeaveRoute = RouteProp<{leave: {dayOffId: string}}, 'leave'>;

const useTakenLeave = () => {
  const {dayOffId} = useRoute<TakenLeaveRoute>().params;
  const dayOff = useTypedSelector(getDayOffList)[dayOffId];
  const application = useTypedCachedSelector(sltDayOffApplicationFromId, {applicationId: dayOff?.applicationId ?? ''});
  return {dayOff, application: application ?? dayOff?.DayOffApplication};
};

/** Accepted leave is taken back by a manager only. */
export const WithdrawAcceptedLeaveButton = () => {
  const {t} = useTranslation();
  const dispatch = useDispatch<Dispatch>();
  if (!useTakenLeave().application) return null;
  const explain = () =>
    dispatch(
      showModalAction(ModalTypes.GENERIC_MODAL, {
        title: t('Changed your mind?'),
        description: t('Consult your manager if you wish to withdraw your leave.'),
        buttonText: t('Got it'),
      }),
    );
  return <IconButton small name="trash-2" accessibilityLabel={t('Withdraw')} onPress={explain} />;
};

export const DisplayDayOffApplicationContainer = () => {
  const {t} = useTranslation();
  const {application} = useTakenLeave();
  const type = useTypedCachedSelector(sltDayOffTypeFromId, {typeId: application?.typeId ?? ''});
  if (!application) return <DisplayDayOff />;
  const {startDate, endDate, dayTypeBreakdowns} = application;
  return (
    <KeyboardScreen>
      <LeaveProgress application={application} />
      <Field title={t('Dates')}>
        <Text>{getDayOffApplicationPeriodString(startDate, endDate)}</Text>
      </Field>
      <Field title={t('Leave Type')}>
        <Text>{type?.name ?? ''}</Text>
      </Field>
      <Field title={t('Leave Days')}>
        <DayTypeSummary days={byDate(dayTypeBreakdowns)} />
      </Field>
      <ApplicationReason application={application} />
    </KeyboardScreen>
  );
};
