import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {Icon} from '@/common/Icon';
import {NotificationCounterBadge} from '@/common/info/NotificationCounterBadge';
import {theme} from '@/common/theme';
import {sltUnseenEngagementChallengeCount} from '@/store/engagement/challenges/challengeSelectors';
import {sltNumOfCreatorNotSeenChanges} from '@/store/engagement/rewards/redemptionSelectors';
import {sltHasInvalidWifiSection} from '@/store/profile/sectionSelectors';
import {sltUnreadCount} from '@/store/wall/announcementSelectors';

// What waits behind a row of the More tab

export const EngagementNotification = () => {
  const challenges = useTypedSelector(sltUnseenEngagementChallengeCount);
  const redemptions = useTypedSelector(sltNumOfCreatorNotSeenChanges);
  return <NotificationCounterBadge count={challenges + redemptions} />;
};
export const AnnouncementUnreadCounter = () => <NotificationCounterBadge count={useTypedSelector(sltUnreadCount)} />;
/** A section proves its clock-ins by Wi-Fi, and has no network to prove them with. */
export const InvalidWifiIndicator = () =>
  useTypedSelector(sltHasInvalidWifiSection) ? <Icon name="alert-circle" size={30} color={theme.color.red} /> : null;
