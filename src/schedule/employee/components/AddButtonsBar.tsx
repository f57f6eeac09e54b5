import {useTranslation} from 'react-i18next';
import {ButtonBar} from '@/common/header/ButtonBar';
import {useNavigate} from '@/common/hooks/navigation';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {showToast} from '@/core/toast';
import {sltCurrUserId} from '@/store/auth/selectors';
import {EmployeeScheduleRoutes} from '@/store/navigation/routes';
import {makeOrgMomenttz} from '@/store/profile/orgTime';
import {
  findNextUnstatedDay,
  sltStatedDays,
  sltStatesAvailability,
} from '@/store/schedule/employee/availabilitySelectors';
import {weekOf} from './WeekPicker';

/** Leads to a leave application, and to the first week for which the employee has not said when they can work. */
export const AddButtonsBar = () => {
  const {t} = useTranslation();
  const navigate = useNavigate();
  const userId = useTypedSelector(sltCurrUserId);
  const momenttz = useTypedSelector(makeOrgMomenttz);
  const stated = useTypedSelector(sltStatedDays);
  const statesAvailability = useTypedSelector(sltStatesAvailability);

  const onGoBack = () => showToast(t('Leave Added Successfully. Please go to more tab to view'));
  const addAvailability = () =>
    navigate(EmployeeScheduleRoutes.EMPSCHED_ADD_AVAILABILITY_PAGE, {
      dateRange: weekOf(findNextUnstatedDay(stated, momenttz)),
    });
  return (
    <ButtonBar
      toolbarItems={[
        {
          label: t('Add Leave'),
          icon: 'plus-circle',
          onClick: () => navigate(EmployeeScheduleRoutes.EMPSCHED_ADD_DAY_OFF_APPLICATION, {userId, onGoBack}),
        },
        ...(statesAvailability
          ? [{label: t('Add Availability'), icon: 'plus-circle', onClick: addAvailability} as const]
          : []),
      ]}
    />
  );
};
