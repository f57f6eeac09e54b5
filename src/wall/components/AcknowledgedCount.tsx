import {useTranslation} from 'react-i18next';
import {Typography} from '../../common/Typography';
import {useTypedCachedSelector} from '../../core/storeAccess';
import {
  sltAcknowledgedByAnnouncementId,
  sltAnnouncementCountById,
  sltRecipientsByAnnouncementId,
} from '../state/announcements';

/** How many of those who have received an announcement have acknowledged it. */
export const AcknowledgedCount = ({announcementId}: {announcementId: string}) => {
  const {t} = useTranslation();
  const count = useTypedCachedSelector(sltAnnouncementCountById, {announcementId});
  // an announcement that did not come with a list has no count: its rows have
  const recipients = useTypedCachedSelector(sltRecipientsByAnnouncementId, {announcementId});
  const acknowledged = useTypedCachedSelector(sltAcknowledgedByAnnouncementId, {announcementId});
  return (
    <Typography.BodyS>
      {t('{{ackCount}} / {{totalCount}} acknowledged', {
        ackCount: count?.acknowledged ?? acknowledged.length,
        totalCount: count?.total ?? recipients.length,
      })}
    </Typography.BodyS>
  );
};
