import {createStackNavigator} from '@react-navigation/stack';
import {useTranslation} from 'react-i18next';
import {sltIsManagerOrOwner} from '../../auth/state/selectors';
import {BaseHeader} from '../../common/header';
import {theme} from '../../common/theme';
import {ProfileRoutes, TimesheetRoutes} from '../../core/routes';
import {useTypedSelector} from '../../core/storeAccess';
import {
  DisplayDayOffApplicationContainer,
  WithdrawAcceptedLeaveButton,
} from '../../leave/screens/DisplayDayOffApplication';
import {MyTimesheet} from '../../timesheet/screens/MyTimesheet';
import {ComingScreen} from '../ComingScreen';

const Stack = createStackNavigator();

/** Who manages nobody sees the own timesheet. */
const Main = () =>
  useTypedSelector(sltIsManagerOrOwner) ? <ComingScreen /> : <MyTimesheet overrideRoute={TimesheetRoutes.OVERRIDE} />;

/** The Timesheet tab and what it leads to. */
export const TimesheetStack = () => {
  const {t} = useTranslation();
  return (
    <Stack.Navigator
      initialRouteName={TimesheetRoutes.MAIN}
      screenOptions={{header: () => <BaseHeader backButtonPresent />, cardStyle: {backgroundColor: theme.color.white}}}
    >
      <Stack.Screen
        name={TimesheetRoutes.MAIN}
        component={Main}
        options={{header: () => <BaseHeader title={t('Timesheet')} />}}
      />
      <Stack.Screen
        name={TimesheetRoutes.OVERRIDE}
        component={ComingScreen}
        options={({route}) => ({
          header: () => <BaseHeader backButtonPresent title={(route.params as {name?: string} | undefined)?.name} />,
        })}
      />
      <Stack.Screen
        name={ProfileRoutes.DISPLAY_DAY_OFF_APPLICATION}
        component={DisplayDayOffApplicationContainer}
        options={{
          header: () => (
            <BaseHeader backButtonPresent title={t('Leave Details')} headerRight={WithdrawAcceptedLeaveButton} />
          ),
        }}
      />
    </Stack.Navigator>
  );
};
