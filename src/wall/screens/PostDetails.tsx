import {useCallback, useState} from 'react';
import {useTranslation} from 'react-i18next';
import {FlatList, Keyboard, StyleSheet, View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {useDispatch} from 'react-redux';
import {useAuthor} from '@/common/avatars/useAuthor';
import {UserAvatar} from '@/common/avatars/UserAvatar';
import {IconButton} from '@/common/buttons/IconButton';
import {FramedInput} from '@/common/forms/FramedInput';
import {useHeader} from '@/common/header/useHeader';
import {useScreenParams} from '@/common/hooks/navigation';
import {useLoadWhenShown} from '@/common/hooks/useLoadWhenShown';
import {useTypedCachedSelector, useTypedSelector} from '@/common/hooks/useTypedSelector';
import {KeyboardRoom} from '@/common/layout/KeyboardRoom';
import {theme} from '@/common/theme';
import {Typography} from '@/common/Typography';
import type {WallPost} from '@/model/wallPost';
import {sltCurrUser} from '@/store/auth/selectors';
import {WallRoutes} from '@/store/navigation/routes';
import type {RootState} from '@/store/rootReducer';
import type {Dispatch} from '@/store/storeAccess';
import {addComment, fetchPostDetails} from '@/store/wall/wallPostOperations';
import {sltCommentsByPostId, sltWallPostById} from '@/store/wall/wallPostSelectors';
import {CommentItem} from '../components/CommentItem';
import {PostItem} from '../components/PostItem';

/** One post with its comments. */
export const PostDetails = () => {
  const dispatch = useDispatch<Dispatch>();
  const {t} = useTranslation();
  const {postId} = useScreenParams(WallRoutes.POST_DETAILS);
  // undefined once the post has been deleted
  const post = useTypedSelector((state: RootState) => sltWallPostById(state, postId) as WallPost | undefined);
  const {name: authorName} = useAuthor(post?.authorId ?? '', 0);
  useHeader({title: t("{{authorName}}'s Post", {authorName})});
  const comments = useTypedCachedSelector(sltCommentsByPostId, {id: postId});
  useLoadWhenShown(useCallback(() => void dispatch(fetchPostDetails(postId)), [dispatch, postId]));
  if (!post) {
    return (
      <View style={styles.missing}>
        <Typography.BodyM>Post not found</Typography.BodyM>
      </View>
    );
  }
  return (
    <KeyboardRoom>
      <FlatList
        data={comments}
        keyExtractor={({id}) => id}
        renderItem={({item}) => <CommentItem comment={item} />}
        showsVerticalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        ListHeaderComponent={
          <View style={styles.post}>
            <PostItem isPostDetailsScreen post={post} />
          </View>
        }
      />
      <CommentBar postId={postId} />
    </KeyboardRoom>
  );
};

/** The field for a new comment. It keeps the text until the service has it. */
const CommentBar = ({postId}: {postId: string}) => {
  const {t} = useTranslation();
  const dispatch = useDispatch<Dispatch>();
  const {bottom} = useSafeAreaInsets();
  const user = useTypedSelector(sltCurrUser);
  const [text, setText] = useState('');
  const [isSending, setIsSending] = useState(false);
  const content = text.trim();
  const canSend = Boolean(content) && !isSending;
  const send = async () => {
    Keyboard.dismiss();
    setIsSending(true);
    const outcome = await dispatch(addComment({postId, content}));
    setIsSending(false);
    if (addComment.fulfilled.match(outcome)) setText(held => (held === text ? '' : held));
  };
  return (
    <View style={[styles.bar, {paddingBottom: bottom + theme.spacing.tiny}]}>
      <UserAvatar user={user} size={24} />
      <FramedInput
        multiline
        maxLength={500}
        value={text}
        onChangeText={setText}
        placeholder={t('Leave a comment')}
        style={styles.field}
        textStyle={styles.input}
      />
      <IconButton
        name="send"
        accessibilityLabel={t('Send')}
        disabled={!canSend}
        onPress={send}
        iconStyle={{fontSize: 20, color: canSend ? theme.color.white : theme.color.gray3}}
        style={[styles.send, canSend && styles.ready]}
      />
    </View>
  );
};

const {color, spacing} = theme;
const styles = StyleSheet.create({
  missing: {flex: 1, alignItems: 'center', justifyContent: 'center'},
  post: {paddingHorizontal: spacing.small, paddingBottom: spacing.small},
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.tiny,
    padding: spacing.tiny,
    borderTopWidth: 2,
    borderColor: color.gray4,
  },
  field: {flex: 1},
  input: {minHeight: 44, maxHeight: 96, fontSize: theme.fontSizes.base},
  send: {borderRadius: 8},
  ready: {backgroundColor: color.turquoise},
});
