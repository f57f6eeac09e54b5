import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {Icon} from '@/common/Icon';
import {NotificationCounterBadge} from '@/common/info/NotificationCounterBadge';
import {theme} from '@/common/theme';
import {sltUnseenEngagementChallengeCount} from '@/store/engagement/challenges/challengeSelectors';
import {sltNumOfCreatorNotSeenChanges} from '@/store/engagement/rewards/redemptionSelectors';
import {sltHasInvalidWifiSection} from '@/store/sections/sectionSelectors';
import {sltUnreadCount} from '@/store/wall/announcementSelectors';

// The badges on the rows of the More tab. They tell what waits behind a row.

export const EngagementNotification = () => {
  const challenges = useTypedSelector(sltUnseenEngagementChallengeCount);
  const redemptions = useTypedSelector(sltNumOfCreatorNotSeenChanges);
  return <NotificationCounterBadge count={challenges + redemptions} />;
};
export const AnnouncementUnreadCounter = () => <NotificationCounterBadge count={useTypedSelector(sltUnreadCount)} />;
/** Warns that a section has its staff clock in by Wi-Fi, but has no network set up for it. */
export const InvalidWifiIndicator = () =>
  useTypedSelector(sltHasInvalidWifiSection) ? <Icon name="alert-circle" size={30} color={theme.color.red} /> : null;
