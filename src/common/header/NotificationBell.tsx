import {useTranslation} from 'react-i18next';
import {SharedRoutes} from '@/store/navigation/routes';
import {numberUnreadNotifs} from '@/store/wall/notificationSelectors';
import {sltPendingRequestsCount} from '@/store/wall/pendingRequests';
import {IconButton} from '../buttons/IconButton';
import {useNavigate} from '../hooks/navigation';
import {useStackScreen} from '../hooks/useStackScreen';
import {useTypedSelector} from '../hooks/useTypedSelector';
import {theme} from '../theme';

/** Shows the number of new alerts, and opens them in the present stack. */
export const NotificationBell = () => {
  const {t} = useTranslation();
  const navigate = useNavigate();
  const alerts = useStackScreen(SharedRoutes.NOTIFICATIONS);
  const count = useTypedSelector(numberUnreadNotifs) + useTypedSelector(sltPendingRequestsCount);
  return (
    <IconButton
      name="bell"
      accessibilityLabel={t('Notifications')}
      iconStyle={{fontSize: 20, color: theme.color.navy}}
      badgeContent={count > 99 ? '99+' : count}
      onPress={() => alerts && navigate(alerts)}
    />
  );
};
