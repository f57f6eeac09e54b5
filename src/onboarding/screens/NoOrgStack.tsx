/*
 * Defines the screens for users without an organisation or section, and the headers above them. It
 * starts at the base screen, which hides the header; the form for a new organisation brings a
 * header with a title, and the other screens take the shared one. Which screen follows is decided
 * by the screens themselves, through the route names registered here.
 */
import {createStackNavigator} from '@react-navigation/stack';
import {useTranslation} from 'react-i18next';
import {BaseHeader} from '@/common/header';
import {theme} from '@/common/theme';
import {NoOrgRoutes} from '@/store/navigation/routes';
import {JoinOrgRequestRejected} from './JoinOrgRequestRejected';
import {JoinOrgRequestSent} from './JoinOrgRequestSent';
import {NewOrganisationComponent} from './NewOrganisationComponent';
import {NoOrgBase} from './NoOrgBase';
import {NorOrgAndSectionLockoutScreen} from './NorOrgAndSectionLockoutScreen';

/**
 * Created once for the module. Created during a render it would be a new component type each time,
 * and React would throw away the mounted screens with their state.
 */
const Stack = createStackNavigator();

/** What somebody sees who belongs to no organisation, or to no section of it. */
export const NoOrgStack = () => {
  const {t} = useTranslation();
  return (
    <Stack.Navigator
      initialRouteName={NoOrgRoutes.NO_ORG_BASE}
      screenOptions={{
        // Applies where a screen sets no header options: the invite code screen and the two about
        // a request.
        header: () => <BaseHeader backButtonPresent bottomBorder={false} />,
        cardStyle: {flex: 1, backgroundColor: theme.color.white},
      }}
    >
      <Stack.Screen name={NoOrgRoutes.NO_ORG_BASE} component={NoOrgBase} options={{headerShown: false}} />
      <Stack.Screen
        name={NoOrgRoutes.CREATE_ORG}
        component={NewOrganisationComponent}
        options={{
          header: () => <BaseHeader backButtonPresent title={t('Create Organisation')} testID="CreateOrganisation" />,
        }}
      />
      <Stack.Screen name={NoOrgRoutes.NO_ORG_AND_SECTION} component={NorOrgAndSectionLockoutScreen} />
      <Stack.Screen name={NoOrgRoutes.JOIN_ORG_REQUEST_SENT} component={JoinOrgRequestSent} />
      <Stack.Screen name={NoOrgRoutes.JOIN_ORG_REQUEST_REJECTED} component={JoinOrgRequestRejected} />
    </Stack.Navigator>
  );
};
