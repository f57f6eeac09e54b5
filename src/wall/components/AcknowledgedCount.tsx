import {useTranslation} from 'react-i18next';
import {useTypedCachedSelector} from '@/common/hooks/useTypedSelector';
import {Typography} from '@/common/Typography';
import {sltAnnouncementCountById} from '@/store/wall/announcementSelectors';

/** How many of those who have received an announcement have acknowledged it. */
export const AcknowledgedCount = ({announcementId}: {announcementId: string}) => {
  const {t} = useTranslation();
  const count = useTypedCachedSelector(sltAnnouncementCountById, {announcementId});
  if (!count) return null;
  return (
    <Typography.BodyS>
      {t('{{ackCount}} / {{totalCount}} acknowledged', {ackCount: count.acknowledged, totalCount: count.total})}
    </Typography.BodyS>
  );
};
