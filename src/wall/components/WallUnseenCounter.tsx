import {NotificationCounterBadge} from '../../common/info/NotificationCounterBadge';
import {useTypedSelector} from '../../core/storeAccess';
import {sltWallUnseenCount} from '../state/wallPosts';

export const WallUnseenCounter = () => <NotificationCounterBadge count={useTypedSelector(sltWallUnseenCount)} />;
