import {memo} from 'react';
import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {useDispatch} from 'react-redux';
import {MoreMenu} from '@/common/buttons/MoreMenu';
import {MultiAttachmentField} from '@/common/files/MultiAttachmentField';
import {CheckBox} from '@/common/forms/CheckBox';
import {useNavigate} from '@/common/hooks/navigation';
import {useTypedCachedSelector, useTypedSelector} from '@/common/hooks/useTypedSelector';
import {theme} from '@/common/theme';
import {Touchable} from '@/common/Touchable';
import {noop} from '@/core/values';
import type {Announcement} from '@/model/announcement';
import {showModalAction} from '@/store/app/modalActions';
import {ModalTypes} from '@/store/app/modalTypes';
import {sltCurrUserId, sltIsEmployee} from '@/store/auth/selectors';
import {ProfileRoutes} from '@/store/navigation/routes';
import {updateAnnouncementRecipient} from '@/store/wall/actions';
import {sltRecipientByAnnouncementAndUserId} from '@/store/wall/announcementSelectors';
import {AcknowledgedCount} from './AcknowledgedCount';
import {AnnouncementMessageItem} from './AnnouncementMessageItem';
import {UserRow} from './UserRow';

const AcknowledgeBox = ({announcementId, userId}: {announcementId: string; userId: string}) => {
  const {t} = useTranslation();
  const dispatch = useDispatch();
  const row = useTypedCachedSelector(sltRecipientByAnnouncementAndUserId, {announcementId, userId});
  // the user is not one of its recipients
  if (!row) return <View />;
  const isAcknowledged = Boolean(row.acknowledgedAt);
  return (
    <CheckBox
      checked={isAcknowledged}
      disabled={isAcknowledged}
      onPress={() => dispatch(updateAnnouncementRecipient.request({id: row.id, acknowledge: true}))}
      label={isAcknowledged ? t('Acknowledged') : t('I Acknowledge')}
      labelStyle={{color: isAcknowledged ? theme.color.gray1 : theme.color.turquoise}}
      uncheckedColor={theme.color.turquoise}
      style={styles.box}
    />
  );
};

/** One announcement of the feed. */
export const AnnouncementListItem = memo(function AnnouncementListItem({announcement}: {announcement: Announcement}) {
  const {t} = useTranslation();
  const dispatch = useDispatch();
  const navigate = useNavigate();
  const userId = useTypedSelector(sltCurrUserId) ?? '';
  const isEmployee = useTypedSelector(sltIsEmployee);
  const {id: announcementId, createdBy, createdAt, attachmentLinks} = announcement;
  const confirmDelete = () => dispatch(showModalAction(ModalTypes.DELETE_ANNOUNCEMENT_MODAL, {announcementId}));
  return (
    <View style={styles.item}>
      <UserRow userId={createdBy} time={createdAt}>
        {createdBy === userId && <MoreMenu items={[{label: t('Delete Post'), onClick: confirmDelete}]} />}
      </UserRow>
      <AnnouncementMessageItem announcement={announcement} />
      {attachmentLinks?.length ? (
        <MultiAttachmentField isViewOnly attachments={attachmentLinks} handleUploadAttachment={noop} />
      ) : null}
      <View style={styles.footer}>
        <AcknowledgeBox announcementId={announcementId} userId={userId} />
        <Touchable
          disabled={isEmployee}
          onPress={() => navigate(ProfileRoutes.ACKNOWLEDGEMENTS, {announcementId})}
          style={styles.count}
        >
          <AcknowledgedCount announcementId={announcementId} />
        </Touchable>
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  item: {
    gap: theme.spacing.mini,
    padding: theme.spacing.small,
    paddingBottom: theme.spacing.tiny,
    borderBottomWidth: 2,
    borderColor: theme.color.gray4,
  },
  footer: {flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: theme.spacing.tiny},
  box: {flexShrink: 1},
  count: {flexShrink: 1, minHeight: 44, justifyContent: 'center'},
});
