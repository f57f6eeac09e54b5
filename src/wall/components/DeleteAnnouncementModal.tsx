import {ButtonStatus} from '@/common/buttons/RoundedButton';
import {confirmation} from '@/common/modals/confirmation';
import {deleteAnnouncement} from '@/store/wall/actions';

export const DeleteAnnouncementModal = confirmation(
  {
    title: 'Delete Post',
    text: 'You are about to delete an announcement post. Proceed to do so?',
    button: 'Delete',
    status: ButtonStatus.REJECTED,
  },
  ({announcementId}: {announcementId: string}, dispatch) => dispatch(deleteAnnouncement.request(announcementId)),
);
