import {sltWallUnseenCount} from '@/store/wall/wallPostSelectors';
import {useTypedSelector} from '../hooks/useTypedSelector';
import {NotificationCounterBadge} from './NotificationCounterBadge';

export const WallUnseenCounter = () => <NotificationCounterBadge count={useTypedSelector(sltWallUnseenCount)} />;
