import {useState} from 'react';
import {useTranslation} from 'react-i18next';
import {useDispatch} from 'react-redux';
import {IconButton} from '@/common/buttons/IconButton';
import {Spinner} from '@/common/placeholders/Spinner';
import {messageOf} from '@/core/apiError';
import {shareFromFile} from '@/core/downloads';
import {isCancelled} from '@/core/sessionScope';
import {showModalAction} from '@/store/app/modalActions';
import {ModalTypes} from '@/store/app/modalTypes';
import {trackExportAnnouncementAckReport} from '@/store/wall/actions';
import {announcementsApi} from '@/store/wall/announcementsApi';

/** Shares a table of who has acknowledged an announcement. */
export const ExportAckReportButton = ({announcementId}: {announcementId: string}) => {
  const {t} = useTranslation();
  const dispatch = useDispatch();
  const [isExporting, setIsExporting] = useState(false);
  const share = async () => {
    setIsExporting(true);
    try {
      const {filePath} = await announcementsApi.exportAckReport(announcementId);
      void shareFromFile(filePath, 'csv', t('Announcement Acknowledgement Report'));
      dispatch(trackExportAnnouncementAckReport(announcementId));
    } catch (error) {
      if (isCancelled(error)) return;
      dispatch(showModalAction(ModalTypes.TEXT_MODAL, {title: t('Something went wrong'), subtitle: messageOf(error)}));
    } finally {
      setIsExporting(false);
    }
  };
  return isExporting ? (
    <Spinner size="small" height={44} style={{width: 44}} />
  ) : (
    <IconButton name="share" iconStyle={{fontSize: 20}} accessibilityLabel={t('Share')} onPress={share} />
  );
};
