import {useTranslation} from 'react-i18next';
import {numberUnreadNotifs} from '@/store/wall/notificationSelectors';
import {sltPendingRequestsCount} from '@/store/wall/pendingRequests';
import {IconButton} from '../buttons/IconButton';
import {useNavigate} from '../hooks/navigation';
import {useTypedSelector} from '../hooks/useTypedSelector';
import {theme} from '../theme';

interface NotificationBellProps {
  /** The stack that it stands in, and that opens the alerts and what they lead to. */
  routes: {NOTIFICATIONS: string; MANAGE_LEAVE_APP?: string; MANAGE_CLOCK_REQUEST?: string};
}

export const NotificationBell = ({routes}: NotificationBellProps) => {
  const {t} = useTranslation();
  const navigate = useNavigate();
  const count = useTypedSelector(numberUnreadNotifs) + useTypedSelector(sltPendingRequestsCount);
  return (
    <IconButton
      name="bell"
      accessibilityLabel={t('Notifications')}
      iconStyle={{fontSize: 20, color: theme.color.navy}}
      badgeContent={count > 99 ? '99+' : count}
      onPress={() =>
        navigate(routes.NOTIFICATIONS, {
          manageLeaveRoute: routes.MANAGE_LEAVE_APP,
          manageClockRequestRoute: routes.MANAGE_CLOCK_REQUEST,
        })
      }
    />
  );
};
