import type {createStackNavigator} from '@react-navigation/stack';
import type {TFunction} from 'i18next';
import {BaseHeader} from '@/common/header';
import {ManageClockRequest} from '@/timesheet/requests/screens/ManageClockRequest';
import {OverrideEdit} from '@/timesheet/timecard/screens/OverrideEdit';

interface TimecardRoutes {
  MANAGE_CLOCK_REQUEST: string;
  /** Only some stacks open timecards. */
  OVERRIDE?: string;
}

/** Timecards and the review of unscheduled clock-ins, for the stack of each tab that leads there under its own names. */
export const timecardScreens = (
  Stack: ReturnType<typeof createStackNavigator>,
  t: TFunction,
  {MANAGE_CLOCK_REQUEST, OVERRIDE}: TimecardRoutes,
) => (
  <>
    <Stack.Screen
      name={MANAGE_CLOCK_REQUEST}
      component={ManageClockRequest}
      options={{header: () => <BaseHeader backButtonPresent title={t('Clock In Request')} />}}
    />
    {OVERRIDE && (
      <Stack.Screen
        name={OVERRIDE}
        component={OverrideEdit}
        options={({route}: {route: {params?: {name?: string}}}) => {
          const {name = ''} = route.params ?? {};
          return {header: () => <BaseHeader backButtonPresent hasTabs title={name} />};
        }}
      />
    )}
  </>
);
