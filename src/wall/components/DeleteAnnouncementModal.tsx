import {useTranslation} from 'react-i18next';
import {useDispatch} from 'react-redux';
import {GenericModal} from '../../common/GenericModal';
import {ButtonStatus} from '../../common/RoundedButton';
import {deleteAnnouncement} from '../state/actions';

interface DeleteAnnouncementModalProps {
  announcementId: string;
  closeModal: () => void;
}

export const DeleteAnnouncementModal = ({announcementId, closeModal}: DeleteAnnouncementModalProps) => {
  const {t} = useTranslation();
  const dispatch = useDispatch();
  return (
    <GenericModal
      exitCross
      closeModal={closeModal}
      title={t('Delete Post')}
      description={t('You are about to delete an announcement post. Proceed to do so?')}
      buttonText={t('Delete')}
      buttonStatus={ButtonStatus.REJECTED}
      buttonPress={() => dispatch(deleteAnnouncement.request(announcementId))}
    />
  );
};
