import {useCallback} from 'react';
import {useTranslation} from 'react-i18next';
import {ScrollView, StyleSheet, View} from 'react-native';
import {useDispatch} from 'react-redux';
import {UserAvatar} from '@/common/avatars/UserAvatar';
import {NotificationBell} from '@/common/header/NotificationBell';
import {StatusBarSpacer} from '@/common/header/screenAreas';
import {useNavigate} from '@/common/hooks/navigation';
import {useLoadWhenShown} from '@/common/hooks/useLoadWhenShown';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {Icon, type IconName} from '@/common/Icon';
import {WallUnseenCounter} from '@/common/info/WallUnseenCounter';
import {useIntercom} from '@/common/support/useIntercom';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {Touchable} from '@/common/Touchable';
import {Typography} from '@/common/Typography';
import {AccessLevel} from '@/model/user';
import {showModalAction} from '@/store/app/modalActions';
import {ModalTypes} from '@/store/app/modalTypes';
import {sltCurrAccessLevel, sltCurrUser} from '@/store/auth/selectors';
import {ManagerTabRoutes, ProfileRoutes, WallRoutes} from '@/store/navigation/routes';
import type {ScreenWithoutParams} from '@/store/navigation/screenParams';
import {
  sltClaimsAndPayrollEnabled,
  sltEngagementModuleEnabled,
  sltPayrollEnabled,
  sltPlumoraWallEnabled,
} from '@/store/profile/organisationDetailSelectors';
import type {Dispatch} from '@/store/storeAccess';
import {getFullName} from '@/store/team/users';
import {fetchUnseenCount} from '@/store/wall/wallPostOperations';
import {AnnouncementUnreadCounter, EngagementNotification, InvalidWifiIndicator} from '../components/menuBadges';
import {OrgHeader} from '../components/OrgHeader';
import {VersionManagement} from '../components/VersionManagement';

const {OWNER, MANAGER, SUPERVISOR, EMPLOYEE} = AccessLevel;

/** The tab "More": a menu of everything that has no tab of its own. */
export const ProfileComponent = () => {
  const {t} = useTranslation();
  const user = useTypedSelector(sltCurrUser);
  const accessLevel = useTypedSelector(sltCurrAccessLevel);
  const hasEngagement = useTypedSelector(sltEngagementModuleEnabled);
  const hasPayroll = useTypedSelector(sltPayrollEnabled);
  const hasClaims = useTypedSelector(sltClaimsAndPayrollEnabled);
  const hasWall = useTypedSelector(sltPlumoraWallEnabled);
  const {showIntercom} = useIntercom();
  const dispatch = useDispatch<Dispatch>();
  useLoadWhenShown(
    useCallback(() => {
      if (hasWall) void dispatch(fetchUnseenCount());
    }, [dispatch, hasWall]),
  );
  return (
    <View style={styles.screen}>
      <StatusBarSpacer />
      <ScrollView>
        <View style={styles.row}>
          <UserAvatar user={user} size={50} />
          <Typography.BodyL role="heading" color={theme.color.navy} style={styles.texts}>
            {getFullName(user)}
          </Typography.BodyL>
          <NotificationBell />
        </View>
        <Rows
          items={[
            {icon: 'user', text: 'Profile', route: ProfileRoutes.USER},
            {icon: 'briefcase', text: 'My Timesheet', route: ProfileRoutes.MY_TIMESHEET},
            {icon: 'sunset', text: 'My Leaves', route: ProfileRoutes.MY_LEAVES},
            hasEngagement && {
              icon: 'heart',
              text: 'Plumora',
              route: ManagerTabRoutes.ENGAGEMENT,
              scope: [MANAGER, SUPERVISOR],
              RightDisplayComponent: EngagementNotification,
            },
            hasPayroll && {icon: 'dollar-sign', text: 'My Payslip', route: ProfileRoutes.MY_PAYSLIP},
            hasClaims && {icon: 'credit-card', text: 'My Claims', route: ProfileRoutes.MY_CLAIMS},
          ]}
        />
        <OrgHeader />
        <Rows
          items={[
            {icon: 'users', text: 'My Team', route: ProfileRoutes.MY_TEAM, scope: [OWNER, MANAGER]},
            hasWall && {
              icon: 'message-circle',
              text: 'Wall',
              route: WallRoutes.WALL,
              scope: [OWNER, MANAGER, SUPERVISOR, EMPLOYEE],
              RightDisplayComponent: WallUnseenCounter,
            },
            {
              icon: 'volume-2',
              text: 'Announcements',
              route: ProfileRoutes.ANNOUNCEMENTS,
              scope: [OWNER, MANAGER, SUPERVISOR, EMPLOYEE],
              RightDisplayComponent: AnnouncementUnreadCounter,
            },
          ]}
        />
        {accessLevel === OWNER && (
          <>
            <Typography.LabelL role="heading" style={styles.header}>
              {t('Settings')}
            </Typography.LabelL>
            <Rows items={settingItems} />
          </>
        )}
        <Typography.LabelL role="heading" style={styles.header}>
          {t('Others')}
        </Typography.LabelL>
        <Rows items={getOtherItems(() => void showIntercom())} />
        <VersionManagement />
      </ScrollView>
    </View>
  );
};

const settingItems: readonly MenuItem[] = [
  {
    icon: 'wifi',
    text: 'Section Wifi Settings',
    subtext: 'Timeclock Settings',
    route: ProfileRoutes.SETTINGS_SECTION_TIMECLOCK,
    RightDisplayComponent: InvalidWifiIndicator,
  },
  {
    icon: 'settings',
    text: 'More Settings',
    action: dispatch => dispatch(showModalAction(ModalTypes.MORE_SETTINGS_MODAL)),
  },
];

const getOtherItems = (openChat: () => void): readonly MenuItem[] => [
  {icon: 'activity', text: 'Diagnostic Tool', route: ProfileRoutes.DIAGNOSTIC_TOOLS},
  {icon: 'gift', text: 'Refer a Friend', route: ProfileRoutes.REFER_A_FRIEND},
  {icon: 'calendar', text: 'Sync Shifts to Calendar', route: ProfileRoutes.SYNC_SHIFTS_TO_CALENDAR},
  {icon: 'help-circle', text: 'Help', action: openChat},
  {icon: 'smartphone', text: 'Change Phone Number', route: ProfileRoutes.CHANGE_PHONE_NUMBER_INFO},
  {icon: 'file-text', text: 'Terms of Service', route: ProfileRoutes.TAC},
  {icon: 'file-text', text: 'Privacy Policy', route: ProfileRoutes.PRIVACY},
  {icon: 'log-out', text: 'Logout', action: dispatch => dispatch(showModalAction(ModalTypes.LOGOUT_MODAL))},
];

const Rows = ({items}: {items: readonly (MenuItem | false)[]}) =>
  items.map(item => item && <ProfileMenuItem key={item.text} menuItem={item} />);

interface MenuItem {
  icon: IconName;
  /** In English: it is translated when shown. */
  text: string;
  subtext?: string;
  route?: ScreenWithoutParams;
  action?: (dispatch: Dispatch) => void;
  /** The access levels that see the row. Without it, everybody does. */
  scope?: readonly AccessLevel[];
  RightDisplayComponent?: () => React.ReactNode;
}

const ProfileMenuItem = ({menuItem}: {menuItem: MenuItem}) => {
  const {t} = useTranslation();
  const navigate = useNavigate();
  const dispatch = useDispatch<Dispatch>();
  const accessLevel = useTypedSelector(sltCurrAccessLevel);
  const {icon, text, subtext, route, action, scope, RightDisplayComponent: Right} = menuItem;
  if (scope && !scope.includes(accessLevel)) return null;
  return (
    <Touchable
      testID={`More-${text}`}
      onPress={() => {
        if (action) action(dispatch);
        else if (route) navigate(route);
      }}
      style={styles.row}
    >
      <Icon name={icon} size={22} color={theme.color.navy} />
      <View style={styles.texts}>
        <Text>{t(text)}</Text>
        {subtext ? <Typography.BodyS>{t(subtext)}</Typography.BodyS> : null}
      </View>
      {Right && <Right />}
    </Touchable>
  );
};

const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: theme.color.white},
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: theme.spacing.small,
    minHeight: 52,
    paddingVertical: theme.spacing.tiny,
    paddingHorizontal: theme.spacing.regular,
  },
  texts: {flex: 1},
  header: {
    paddingTop: theme.spacing.medium,
    paddingBottom: theme.spacing.tiny,
    paddingHorizontal: theme.spacing.regular,
  },
});
