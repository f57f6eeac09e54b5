/*
 * Registers the screens behind the More tab in one React Navigation stack, pairing route names
 * with components and header options. The `titled` and `plain` helpers turn a translated title
 * into those options, and the Edit buttons go to `titled` as its right-hand slot. Language,
 * ownership and organisation name arrive through hooks, so a change in one of them renders the
 * stack again with fresh headers. Further groups of screens come from functions that are given
 * this same Stack object.
 */
import {createStackNavigator} from '@react-navigation/stack';
import {useTranslation} from 'react-i18next';
import {WithdrawClaimButton} from '@/claims/components/WithdrawClaimModal';
import {AddClaim} from '@/claims/screens/AddClaim';
import {ClaimDetails} from '@/claims/screens/ClaimDetails';
import {MyClaims} from '@/claims/screens/MyClaims';
import {MyPayslip} from '@/claims/screens/MyPayslip';
import {HeaderTextButton} from '@/common/buttons/HeaderTextButton';
import {BaseHeader, HeaderWithArrow} from '@/common/header';
import {useNavigate} from '@/common/hooks/navigation';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {PrivacyPolicyFull, TermsOfServicesFull} from '@/common/support/legalPages';
import {WebViewScreen} from '@/common/support/WebViewScreen';
import {theme} from '@/common/theme';
import {noop} from '@/core/values';
import {AddDayOffApplicationContainer} from '@/leave/screens/AddDayOffApplication';
import {DisplayDayOff} from '@/leave/screens/DisplayDayOff';
import {DisplayDayOffApplicationContainer, WithdrawAcceptedLeaveButton} from '@/leave/screens/DisplayDayOffApplication';
import {EditDayOffApplicationContainer, WithdrawLeaveButton} from '@/leave/screens/EditDayOffApplication';
import {MyLeaves} from '@/leave/screens/MyLeaves';
import {EnterCodeScreen, type EnterCodeParameters} from '@/profile/changeNumber/screens/EnterCodeScreen';
import {InfoScreen} from '@/profile/changeNumber/screens/InfoScreen';
import {InputScreen} from '@/profile/changeNumber/screens/InputScreen';
import {EditMyProfile} from '@/profile/screens/EditMyProfile';
import {EditOrganisationComponent} from '@/profile/screens/EditOrganisation';
import {ProfileComponent} from '@/profile/screens/MoreTab';
import {NewOrganisation} from '@/profile/screens/NewOrganisation';
import {OrganisationProfileComponent} from '@/profile/screens/OrganisationProfile';
import {SelectLanguage} from '@/profile/screens/SelectLanguage';
import {UserProfile} from '@/profile/screens/UserProfile';
import {sltIsOwner} from '@/store/auth/selectors';
import {ProfileRoutes} from '@/store/navigation/routes';
import {sltCurrOrgName} from '@/store/profile/selectors';
import {WorkMoreRequestApprovalScreen} from '@/timesheet/requests/screens/WorkMoreRequestApprovalScreen';
import {MyTimesheet} from '@/timesheet/screens/MyTimesheet';
import {ExportAckReportButton} from '@/wall/components/ExportAckReportButton';
import {AnnouncementAcknowledgementPage} from '@/wall/screens/AnnouncementAcknowledgementPage';
import {AnnouncementPage} from '@/wall/screens/AnnouncementPage';
import {CreateNewAnnouncementPage} from '@/wall/screens/CreateNewAnnouncementPage';
import {NotificationListComponent} from '@/wall/screens/Notifications';
import {SelectAnnouncementGroupPage} from '@/wall/screens/SelectAnnouncementGroupPage';
import {leaveScreens} from './leaveScreens';
import {otherScreens} from './otherScreens';
import {teamScreens} from './teamScreens';
import {timecardScreens} from './timecardScreens';
import {wallScreens} from './wallScreens';

/**
 * Created once at module level. Made inside the component, it would be a new navigator type on
 * each render, and React would unmount the open screens and lose their navigation state.
 */
const Stack = createStackNavigator();

/**
 * Passed to `titled` as a reference, not as an element, and given no props there, so it gets its
 * translation and navigation from hooks.
 */
const EditButton = () => {
  const {t} = useTranslation();
  const navigate = useNavigate();
  return <HeaderTextButton title={t('Edit')} onPress={() => navigate(ProfileRoutes.EDIT_USER)} />;
};

/**
 * Differs from EditButton only in its target. It makes no ownership check itself: the stack hands
 * it to the organisation header for owners alone, so a new place that shows it has to do the same.
 */
const EditOrganisationButton = () => {
  const {t} = useTranslation();
  const navigate = useNavigate();
  return <HeaderTextButton title={t('Edit')} onPress={() => navigate(ProfileRoutes.EDIT_ORG)} />;
};

/** The More tab and what it leads to. */
export const ProfileStack = () => {
  // Titles are translated during this render, not inside the headers. The hook renders the
  // component again when the language changes, which keeps titles in step.
  const {t} = useTranslation();
  const isOwner = useTypedSelector(sltIsOwner);
  // `||` and not `??`, because an empty name has to fall back as well: both '' and a missing name
  // give the translated 'Your Organisation', while 'Kopi' stays 'Kopi' and isn't translated.
  const organisation = useTypedSelector(sltCurrOrgName) || t('Your Organisation');
  // Expects a title that is already translated. The `header` it returns replaces the one in
  // `screenOptions` as a whole; nothing is merged. `headerRight` is passed on uncalled, because
  // buttons such as EditButton use hooks and have to run while a header renders. The web view
  // passes the title from its route as it stands, or '' when the opener gives none.
  const titled = (title: string, testID?: string, headerRight?: () => React.ReactNode) => ({
    header: () => <BaseHeader backButtonPresent title={title} testID={testID} headerRight={headerRight} />,
  });
  // For the legal pages, which use HeaderWithArrow. It has no place for a test ID or a right-hand
  // button, so a page that needs either belongs with `titled`.
  const plain = (title: string) => ({header: () => <HeaderWithArrow backButtonPresent title={title} />});
  // React Navigation accepts only screens, groups and fragments as children here and throws on
  // other components. That is why wallScreens, timecardScreens and their like are called as
  // functions and not rendered as elements. MY_TIMESHEET uses a render function, so MyTimesheet
  // gets no route or navigation props.
  return (
    <Stack.Navigator
      initialRouteName={ProfileRoutes.MAIN}
      screenOptions={{
        // Fallback for a screen that sets no header: a back button without a title. The screens
        // written out below override it or hide the header, so it can only matter for those that
        // the helper functions add.
        header: () => <BaseHeader backButtonPresent />,
        cardStyle: {flex: 1, backgroundColor: theme.color.white},
      }}
    >
      <Stack.Screen name={ProfileRoutes.MAIN} component={ProfileComponent} options={{headerShown: false}} />
      <Stack.Screen
        name={ProfileRoutes.USER}
        component={UserProfile}
        options={titled(t('My Profile'), 'UserProfile', EditButton)}
      />
      <Stack.Screen
        name={ProfileRoutes.EDIT_USER}
        component={EditMyProfile}
        options={titled(t('Edit User'), 'EditMyProfile')}
      />
      <Stack.Screen
        name={ProfileRoutes.NOTIFICATIONS}
        component={NotificationListComponent}
        options={{header: () => <BaseHeader backButtonPresent hasTabs title={t('Alerts')} />}}
      />
      <Stack.Screen
        name={ProfileRoutes.SELECT_LANGUAGE}
        component={SelectLanguage}
        options={titled(t('Select Language'), 'SelectLanguage')}
      />
      <Stack.Screen name={ProfileRoutes.TAC} component={TermsOfServicesFull} options={plain(t('Terms Of Service'))} />
      <Stack.Screen name={ProfileRoutes.PRIVACY} component={PrivacyPolicyFull} options={plain(t('Privacy Policy'))} />
      <Stack.Screen
        name={ProfileRoutes.WEBVIEW}
        component={WebViewScreen}
        options={({route}) => titled((route.params as {title?: string} | undefined)?.title ?? '')}
      />
      <Stack.Screen
        name={ProfileRoutes.ORG}
        component={OrganisationProfileComponent}
        options={titled(organisation, undefined, isOwner ? EditOrganisationButton : undefined)}
      />
      <Stack.Screen
        name={ProfileRoutes.EDIT_ORG}
        component={EditOrganisationComponent}
        options={titled(t('Edit Organisation'), 'EditOrganisation')}
      />
      <Stack.Screen
        name={ProfileRoutes.NEWORG}
        component={NewOrganisation}
        options={titled(t('Add Organisation'), 'AddOrganisation')}
      />
      <Stack.Screen
        name={ProfileRoutes.CHANGE_PHONE_NUMBER_INFO}
        component={InfoScreen}
        options={titled(t('Change Number'))}
      />
      <Stack.Screen
        name={ProfileRoutes.CHANGE_PHONE_NUMBER_INPUT}
        component={InputScreen}
        options={titled(t('Change Number'))}
      />
      <Stack.Screen
        name={ProfileRoutes.CHANGE_NUMBER_ENTER_CODE}
        component={EnterCodeScreen}
        options={({route}) => {
          // The default covers a params object that lacks showCancelModal, but not absent params:
          // destructuring undefined throws, so whoever opens this route has to pass an object.
          const {showCancelModal = noop} = route.params as EnterCodeParameters;
          return {
            header: () => <BaseHeader backButtonPresent title={t('Change Number')} handleBack={showCancelModal} />,
          };
        }}
      />
      <Stack.Screen name={ProfileRoutes.MY_CLAIMS} component={MyClaims} options={titled(t('My Claims'))} />
      <Stack.Screen name={ProfileRoutes.ADD_CLAIM} component={AddClaim} options={titled(t('Add Claim'))} />
      <Stack.Screen
        name={ProfileRoutes.CLAIM_DETAILS}
        component={ClaimDetails}
        options={titled(t('Claim Details'), undefined, WithdrawClaimButton)}
      />
      <Stack.Screen name={ProfileRoutes.MY_PAYSLIP} component={MyPayslip} options={titled(t('My Payslip'))} />
      <Stack.Screen name={ProfileRoutes.MY_LEAVES} component={MyLeaves} options={titled(t('My Leaves'))} />
      <Stack.Screen
        name={ProfileRoutes.ADD_DAY_OFF_APPLICATION}
        component={AddDayOffApplicationContainer}
        options={titled(t('Add Leave'), 'AddLeaveApplication')}
      />
      <Stack.Screen
        name={ProfileRoutes.EDIT_DAY_OFF_APPLICATION}
        component={EditDayOffApplicationContainer}
        options={titled(t('Leave Details'), 'EditLeaveApplication', WithdrawLeaveButton)}
      />
      <Stack.Screen
        name={ProfileRoutes.DISPLAY_DAY_OFF_APPLICATION}
        component={DisplayDayOffApplicationContainer}
        options={titled(t('Leave Details'), undefined, WithdrawAcceptedLeaveButton)}
      />
      <Stack.Screen
        name={ProfileRoutes.DISPLAY_DAY_OFF}
        component={DisplayDayOff}
        options={titled(t('Leave Details'), 'DisplayLeave')}
      />
      <Stack.Screen name={ProfileRoutes.MY_TIMESHEET} options={titled(t('My Timesheet'))}>
        {() => <MyTimesheet />}
      </Stack.Screen>
      <Stack.Screen
        name={ProfileRoutes.ANNOUNCEMENTS}
        component={AnnouncementPage}
        options={titled(t('Announcements'))}
      />
      <Stack.Screen
        name={ProfileRoutes.CREATE_ANNOUNCEMENTS}
        component={CreateNewAnnouncementPage}
        options={titled(t('Create New Post'))}
      />
      <Stack.Screen
        name={ProfileRoutes.SELECT_ANNOUNCEMENT_GROUP}
        component={SelectAnnouncementGroupPage}
        options={({route}) => {
          // Unlike the code screen above, this one may be opened without params: `?? {}` leaves
          // onBack undefined, and the header is given no handler of its own.
          const {onBack} = (route.params ?? {}) as {onBack?: () => void};
          // Written out because `plain` takes no onBack. As the options are a function of the
          // route, new params lead to a header with the new callback.
          return {header: () => <HeaderWithArrow backButtonPresent title={t('Select Group')} onBack={onBack} />};
        }}
      />
      <Stack.Screen
        name={ProfileRoutes.ACKNOWLEDGEMENTS}
        component={AnnouncementAcknowledgementPage}
        options={titled(t('Acknowledgements'), undefined, ExportAckReportButton)}
      />
      {wallScreens(Stack, t)}
      {timecardScreens(Stack, t, ProfileRoutes)}
      {leaveScreens(Stack, t, ProfileRoutes)}
      {teamScreens(Stack, t)}
      {otherScreens(Stack, t)}
      <Stack.Screen
        name={ProfileRoutes.PROFILE_APPROVE_WORK_MORE_REQUEST}
        component={WorkMoreRequestApprovalScreen}
        options={titled(t('Accept Work More Request?'))}
      />
    </Stack.Navigator>
  );
};
