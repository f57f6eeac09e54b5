import type {createStackNavigator} from '@react-navigation/stack';
import type {TFunction} from 'i18next';
import {BaseHeader} from '@/common/header';
import {ApplicationDayTypeBreakdown} from '@/leave/screens/ApplicationDayTypeBreakdown';
import {EditDayOff} from '@/leave/screens/EditDayOff';
import {ManageLeaveApp} from '@/leave/screens/ManageLeaveApp';
import {routeDeleteButton} from './routeDeleteButton';

interface LeaveRoutes {
  MANAGE_LEAVE_APP: string;
  EDIT_LEAVE_DAYS: string;
  /** Only some stacks open single days. */
  DAYOFF_EDIT?: string;
}
const deleteLeave = routeDeleteButton('handleDeleteDayOff', {icon: 'trash-2', isAlwaysShown: true});

/** What managers decide and change about leave, for the stack of each tab that leads there under its own names. */
export const leaveScreens = (
  Stack: ReturnType<typeof createStackNavigator>,
  t: TFunction,
  {MANAGE_LEAVE_APP, EDIT_LEAVE_DAYS, DAYOFF_EDIT}: LeaveRoutes,
) => {
  const titled = (title: string, headerRight?: typeof deleteLeave) => ({
    header: () => <BaseHeader backButtonPresent title={title} headerRight={headerRight} />,
  });
  return (
    <>
      <Stack.Screen name={MANAGE_LEAVE_APP} component={ManageLeaveApp} options={titled(t('Leave Request'))} />
      <Stack.Screen
        name={EDIT_LEAVE_DAYS}
        component={ApplicationDayTypeBreakdown}
        options={titled(t('Edit Leave Days'))}
      />
      {DAYOFF_EDIT && (
        <Stack.Screen name={DAYOFF_EDIT} component={EditDayOff} options={titled(t('Edit Leaves'), deleteLeave)} />
      )}
    </>
  );
};
