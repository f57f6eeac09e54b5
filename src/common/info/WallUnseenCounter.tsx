import {useTypedSelector} from '../../core/storeAccess';
import {sltWallUnseenCount} from '../../wall/state/wallPosts';
import {NotificationCounterBadge} from './NotificationCounterBadge';

export const WallUnseenCounter = () => <NotificationCounterBadge count={useTypedSelector(sltWallUnseenCount)} />;
