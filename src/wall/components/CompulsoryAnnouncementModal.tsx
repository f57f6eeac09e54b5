import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {useDispatch} from 'react-redux';
import {UserAvatar} from '@/common/avatars/UserAvatar';
import {MultiAttachmentField} from '@/common/files/MultiAttachmentField';
import {CheckBox} from '@/common/forms/CheckBox';
import {useTypedCachedSelector, useTypedSelector} from '@/common/hooks/useTypedSelector';
import {GenericModal} from '@/common/modals/GenericModal';
import {Spinner} from '@/common/placeholders/Spinner';
import {theme} from '@/common/theme';
import {longDateTimeDisplay} from '@/core/dates';
import {noop} from '@/core/values';
import type {Announcement} from '@/model/announcement';
import {sltIsLoadingByActionName} from '@/store/app/selectors';
import {sltCurrUserId} from '@/store/auth/selectors';
import {makeOrgMomenttz} from '@/store/profile/orgTime';
import {sltUserById} from '@/store/team/selectors';
import {getFullName} from '@/store/team/users';
import {ackPendingCompAnnouncement} from '@/store/wall/actions';
import {sltRecipientByAnnouncementAndUserId} from '@/store/wall/announcementSelectors';
import {AnnouncementMessageItem} from './AnnouncementMessageItem';
import {PersonRow} from './PersonRow';

interface CompulsoryAnnouncementModalProps {
  announcement: Announcement;
  /** The clock-in or clock-out that waits. It goes on once all compulsory announcements are acknowledged. */
  cicoCallback?: () => void;
  closeModal: () => void;
}

const actionNames = [ackPendingCompAnnouncement.request.type];

export const CompulsoryAnnouncementModal = ({announcement, closeModal}: CompulsoryAnnouncementModalProps) => {
  const {t} = useTranslation();
  const dispatch = useDispatch();
  const momenttz = useTypedSelector(makeOrgMomenttz);
  const {id: announcementId, createdBy, createdAt, attachmentLinks} = announcement;
  const author = useTypedCachedSelector(sltUserById, {userId: createdBy});
  const userId = useTypedSelector(sltCurrUserId) ?? '';
  const row = useTypedCachedSelector(sltRecipientByAnnouncementAndUserId, {announcementId, userId});
  const isAcknowledged = Boolean(row?.acknowledgedAt);
  const isSending = useTypedCachedSelector(sltIsLoadingByActionName, {actionNames});
  const acknowledge = () => {
    if (row) dispatch(ackPendingCompAnnouncement.request({id: row.id, acknowledge: true}));
  };
  return (
    <GenericModal exitCross title={t('Please read and \n acknowledge to continue')} closeModal={closeModal}>
      <View style={styles.announcement}>
        <PersonRow
          avatar={<UserAvatar user={author} size={40} />}
          name={getFullName(author)}
          time={longDateTimeDisplay(momenttz(createdAt))}
        />
        <AnnouncementMessageItem announcement={announcement} />
        {attachmentLinks?.length ? (
          <MultiAttachmentField isViewOnly attachments={attachmentLinks} handleUploadAttachment={noop} />
        ) : null}
      </View>
      <View style={styles.answer}>
        <CheckBox
          checked={isAcknowledged}
          disabled={isAcknowledged || isSending}
          onPress={acknowledge}
          label={isAcknowledged ? t('Acknowledged') : t('I acknowledge')}
          labelStyle={isAcknowledged ? styles.done : styles.open}
          uncheckedColor={theme.color.turquoise}
        />
        {isSending && <Spinner size="small" height={24} />}
      </View>
    </GenericModal>
  );
};

const styles = StyleSheet.create({
  announcement: {gap: theme.spacing.mini},
  answer: {flexDirection: 'row', alignItems: 'center', gap: theme.spacing.mini},
  open: {color: theme.color.turquoise},
  done: {color: theme.color.gray1},
});
