import {useEffect} from 'react';
import {useTranslation} from 'react-i18next';
import {useDispatch} from 'react-redux';
import {IconButton} from '@/common/buttons/IconButton';
import {Field} from '@/common/forms/Field';
import {useHeader} from '@/common/header/useHeader';
import {useScreenParams} from '@/common/hooks/navigation';
import {useTypedCachedSelector, useTypedSelector} from '@/common/hooks/useTypedSelector';
import {KeyboardScreen} from '@/common/layout/KeyboardScreen';
import {LeaveHead} from '@/common/leave/LeaveHead';
import {showModalAction} from '@/store/app/modalActions';
import {ModalTypes} from '@/store/app/modalTypes';
import {fetchDayOffApplications} from '@/store/leave/applicationOperations';
import {sltDayOffApplicationFromId} from '@/store/leave/applicationSelectors';
import {getDayOffList} from '@/store/leave/dayOffSelectors';
import {byDate} from '@/store/leave/dayTypes';
import {ProfileRoutes} from '@/store/navigation/routes';
import type {Dispatch} from '@/store/storeAccess';
import {ApplicationReason} from '../components/ApplicationReason';
import {DayTypeSummary} from '../components/DayTypeSummary';
import {LeaveProgress} from '../components/LeaveProgress';
import {DisplayDayOff} from './DisplayDayOff';

/** A day of leave that the user has applied for, unless a manager has assigned it. */
export const DisplayDayOffApplicationContainer = () => {
  const {t} = useTranslation();
  const dispatch = useDispatch<Dispatch>();
  const {dayOffId} = useScreenParams(ProfileRoutes.DISPLAY_DAY_OFF_APPLICATION);
  const {applicationId = '', userId = '', date = ''} = useTypedSelector(getDayOffList)[dayOffId] ?? {};
  const application = useTypedCachedSelector(sltDayOffApplicationFromId, {applicationId: applicationId ?? ''});
  const isMissing = Boolean(applicationId && !application);
  useEffect(() => {
    if (isMissing) void dispatch(fetchDayOffApplications({userId, start: date, end: date}));
  }, [dispatch, isMissing, userId, date]);
  useHeader({right: application && <WithdrawAcceptedLeaveButton />});
  if (!application) return <DisplayDayOff />;
  return (
    <KeyboardScreen>
      <LeaveHead {...application} />
      <LeaveProgress application={application} />
      <Field title={t('Leave Days')}>
        <DayTypeSummary days={byDate(application.dayTypeBreakdowns)} />
      </Field>
      <ApplicationReason application={application} />
    </KeyboardScreen>
  );
};

/** Sends the user to their manager, since only managers can withdraw accepted leave. */
const WithdrawAcceptedLeaveButton = () => {
  const {t} = useTranslation();
  const dispatch = useDispatch<Dispatch>();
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
