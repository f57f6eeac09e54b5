/*
 * Shows the bar whose buttons lead to the leave form and the availability form. The store supplies
 * the stated days and whether this employee states availability at all; the buttons merely
 * navigate, with parameters worked out at the press.
 */
import {useTranslation} from 'react-i18next';
import {ButtonBar} from '@/common/header/ButtonBar';
import {useNavigate} from '@/common/hooks/navigation';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {EmployeeScheduleRoutes} from '@/store/navigation/routes';
import {makeOrgMomenttz} from '@/store/profile/orgTime';
import {
  findNextUnstatedDay,
  sltStatedDays,
  sltStatesAvailability,
} from '@/store/schedule/employee/availabilitySelectors';
import {weekOf} from './WeekPicker';

/** Buttons to apply for leave, and to add availabilities in the first week that still lacks some. */
export const AddButtonsBar = () => {
  const {t} = useTranslation();
  const navigate = useNavigate();
  const momenttz = useTypedSelector(makeOrgMomenttz);
  const stated = useTypedSelector(sltStatedDays);
  const statesAvailability = useTypedSelector(sltStatesAvailability);

  const addLeave = () =>
    navigate(EmployeeScheduleRoutes.EMPSCHED_ADD_DAY_OFF_APPLICATION, {
      doneText: t('Leave Added Successfully. Please go to more tab to view'),
    });
  // The form opens on a whole week, the one around the next day without an availability. If today
  // and the two days after it are stated, that is the week of the third day from now.
  const addAvailability = () =>
    navigate(EmployeeScheduleRoutes.EMPSCHED_ADD_AVAILABILITY_PAGE, {
      dateRange: weekOf(findNextUnstatedDay(stated, momenttz)),
    });
  // Spreading an empty array leaves no gap in the bar when availability does not apply.
  return (
    <ButtonBar
      toolbarItems={[
        {
          label: t('Add Leave'),
          icon: 'plus-circle',
          onClick: addLeave,
        },
        ...(statesAvailability
          ? [{label: t('Add Availability'), icon: 'plus-circle', onClick: addAvailability} as const]
          : []),
      ]}
    />
  );
};
