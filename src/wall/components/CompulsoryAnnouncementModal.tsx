import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {useDispatch} from 'react-redux';
import {sltCurrUserId} from '../../auth/state/selectors';
import {CheckBox} from '../../common/CheckBox';
import {MultiAttachmentField} from '../../common/files/MultiAttachmentField';
import {GenericModal} from '../../common/GenericModal';
import {Text} from '../../common/Text';
import {theme} from '../../common/theme';
import {UserAvatar} from '../../common/UserAvatar';
import {momentLocal} from '../../core/dates';
import {useTypedCachedSelector, useTypedSelector} from '../../core/storeAccess';
import {noop} from '../../core/values';
import {sltIsLoadingByActionName} from '../../store/loading';
import {sltUserById} from '../../team/state/selectors';
import {getFullName} from '../../team/state/users';
import {ackPendingCompAnnouncement} from '../state/actions';
import {sltRecipientByAnnouncementAndUserId, type Announcement} from '../state/announcements';
import {AnnouncementMessageItem} from './AnnouncementMessageItem';

interface CompulsoryAnnouncementModalProps {
  announcement: Announcement;
  /** The clock action that waits for it. */
  cicoCallback?: () => void;
  closeModal: () => void;
}

const actionNames = [ackPendingCompAnnouncement.request.type];

export const CompulsoryAnnouncementModal = ({
  announcement,
  cicoCallback,
  closeModal,
}: CompulsoryAnnouncementModalProps) => {
  const {t} = useTranslation();
  const dispatch = useDispatch();
  const {id: announcementId, createdBy, createdAt, attachmentLinks} = announcement;
  const author = useTypedCachedSelector(sltUserById, {userId: createdBy});
  const userId = useTypedSelector(sltCurrUserId) ?? '';
  const row = useTypedCachedSelector(sltRecipientByAnnouncementAndUserId, {announcementId, userId});
  const isAcknowledged = Boolean(row?.acknowledgedAt);
  const isSending = useTypedCachedSelector(sltIsLoadingByActionName, {actionNames});
  const acknowledge = () => {
    if (row) dispatch(ackPendingCompAnnouncement.request({id: row.id, acknowledge: true, cicoCallback}));
  };
  return (
    <GenericModal exitCross title={t('Please read and \n acknowledge to continue')} closeModal={closeModal}>
      <View style={styles.author}>
        <UserAvatar user={author} size={40} />
        <View style={styles.names}>
          <Text style={styles.name}>{getFullName(author)}</Text>
          <Text style={styles.time}>{momentLocal(createdAt).format('LLLL')}</Text>
        </View>
      </View>
      <AnnouncementMessageItem announcement={announcement} />
      {attachmentLinks?.length ? (
        <MultiAttachmentField isViewOnly attachments={attachmentLinks} handleUploadAttachment={noop} />
      ) : null}
      <CheckBox
        checked={isAcknowledged}
        disabled={isAcknowledged || isSending}
        onPress={acknowledge}
        label={isAcknowledged ? t('Acknowledged') : t('I acknowledge')}
        labelStyle={isAcknowledged ? styles.done : styles.open}
        uncheckedColor={theme.color.turquoise}
      />
    </GenericModal>
  );
};

const styles = StyleSheet.create({
  author: {flexDirection: 'row', alignItems: 'center', gap: theme.spacing.mini, marginBottom: theme.spacing.mini},
  names: {flex: 1},
  name: {fontFamily: theme.fontFamily.semiBold, color: theme.color.navy},
  time: {fontSize: 12, color: theme.color.gray1},
  open: {color: theme.color.turquoise},
  done: {color: theme.color.gray1},
});
