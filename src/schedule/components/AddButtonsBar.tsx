/*
 * Offers a toolbar with one or two buttons that open other screens, handing each the params it
 * needs from the store. The second button depends on a store flag.
 */
import {useTranslation} from 'react-i18next';
import {sltCurrUserId} from '../../auth/state/selectors';
import {ButtonBar} from '../../common/header/ButtonBar';
import {useNavigate} from '../../common/hooks/navigation';
import {EmployeeScheduleRoutes} from '../../core/routes';
import {useTypedSelector} from '../../core/storeAccess';
import {showToast} from '../../core/toast';
import {makeOrgMomenttz} from '../../store/selectors/orgTime';
import {findNextUnstatedDay, sltStatedDays, sltStatesAvailability} from '../state/availabilitySelectors';
import {weekOf} from './WeekPicker';

/** Leads to a leave application, and to the first week for which the employee has not said when they can work. */
export const AddButtonsBar = () => {
  const {t} = useTranslation();
  const navigate = useNavigate();
  const userId = useTypedSelector(sltCurrUserId);
  const momenttz = useTypedSelector(makeOrgMomenttz);
  const stated = useTypedSelector(sltStatedDays);
  const statesAvailability = useTypedSelector(sltStatesAvailability);

  // Travels as a function in the navigation params, so the toast appears when the leave screen
  // calls it, not on the tap here.
  const onGoBack = () => showToast(t('Leave Added Successfully. Please go to more tab to view'));
  // The target gets a whole week, not a day: if the next unstated day is a Wednesday, dateRange is
  // the Monday before it and the Sunday after it.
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
