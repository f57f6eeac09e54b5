import {useTranslation} from 'react-i18next';
import {StyleSheet} from 'react-native';
import {useDispatch} from 'react-redux';
import {ButtonStatus, RoundedButton} from '@/common/buttons/RoundedButton';
import {GenericModal} from '@/common/modals/GenericModal';
import {MoreActionsModal} from '@/common/modals/MoreActionsModal';
import {theme} from '@/common/theme';
import {ModalTypes} from '@/store/app/modalTypes';
import {showModal} from '@/store/app/showModal';
import type {Dispatch} from '@/store/storeAccess';
import {deleteComment, deletePost} from '@/store/wall/wallPostOperations';

interface Closing {
  closeModal: () => void;
}
interface PostModalProps extends Closing {
  postId: string;
  /** Closes the screen of the post, if it is open. */
  onDeletePost: () => void;
}

export const PostMoreActionsModal = ({closeModal, ...post}: PostModalProps) => {
  const {t} = useTranslation();
  const dispatch = useDispatch<Dispatch>();
  const handlePress = () => {
    closeModal();
    void dispatch(showModal(ModalTypes.DELETE_POST_MODAL, post));
  };
  return (
    <MoreActionsModal closeModal={closeModal} options={[{label: t('Delete post'), iconName: 'trash', handlePress}]} />
  );
};

export const DeletePostModal = ({postId, onDeletePost, closeModal}: PostModalProps) => {
  const {t} = useTranslation();
  const dispatch = useDispatch<Dispatch>();
  const confirm = () => {
    closeModal();
    void dispatch(deletePost({postId}));
    onDeletePost();
  };
  return (
    <GenericModal
      exitCross
      closeModal={closeModal}
      title={t('Delete Wall Post?')}
      description={t(
        'You are about to delete a post. All data will be removed and can no longer be retrieved. Are you sure you want to continue?',
      )}
    >
      <RoundedButton text={t('Delete')} status={ButtonStatus.REJECTED} onPress={confirm} style={styles.button} />
      <RoundedButton text={t('Back')} status={ButtonStatus.GRAY} onPress={closeModal} style={styles.button} />
    </GenericModal>
  );
};

export const CommentMoreActionsModal = ({closeModal, ...comment}: Closing & {postId: string; commentId: string}) => {
  const {t} = useTranslation();
  const dispatch = useDispatch<Dispatch>();
  const handlePress = () => {
    closeModal();
    void dispatch(deleteComment(comment));
  };
  return (
    <MoreActionsModal
      closeModal={closeModal}
      options={[{label: t('Delete comment'), iconName: 'trash', handlePress}]}
    />
  );
};

const styles = StyleSheet.create({
  button: {marginTop: theme.spacing.mini},
});
