import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {useDispatch} from 'react-redux';
import {useAuthor} from '@/common/avatars/useAuthor';
import {IconButton} from '@/common/buttons/IconButton';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {HyperlinkInText} from '@/common/labels/HyperlinkInText';
import {theme} from '@/common/theme';
import {momentLocal} from '@/core/dates';
import type {WallPostComment} from '@/model/wallPost';
import {ModalTypes} from '@/store/app/modalTypes';
import {showModal} from '@/store/app/showModal';
import type {Dispatch} from '@/store/storeAccess';
import {sltOwnOrgUserDetail} from '@/store/team/selectors';
import {ageDisplay} from './ageDisplay';
import {PersonRow} from './PersonRow';

/** A comment on a post. Only its author can delete it. */
export const CommentItem = ({comment}: {comment: WallPostComment}) => {
  const {t} = useTranslation();
  const dispatch = useDispatch<Dispatch>();
  const {id: commentId, postId, orgUserDetailId, content, createdAt} = comment;
  const isOwn = useTypedSelector(sltOwnOrgUserDetail)?.id === orgUserDetailId;
  return (
    <View style={styles.comment}>
      <PersonRow {...useAuthor(orgUserDetailId, 24)} time={ageDisplay(momentLocal(createdAt))}>
        {isOwn && (
          <IconButton
            name="more-vertical"
            small
            accessibilityLabel={t('More')}
            onPress={() => void dispatch(showModal(ModalTypes.COMMENT_MORE_ACTIONS_MODAL, {postId, commentId}))}
          />
        )}
      </PersonRow>
      <HyperlinkInText fontSize={14} textContent={content} />
    </View>
  );
};

const styles = StyleSheet.create({
  comment: {gap: theme.spacing.micro, paddingVertical: theme.spacing.tiny, paddingHorizontal: theme.spacing.small},
});
