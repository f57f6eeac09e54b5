import {useState} from 'react';
import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {useDispatch} from 'react-redux';
import {useAuthor} from '@/common/avatars/useAuthor';
import {IconButton} from '@/common/buttons/IconButton';
import {useGoBack, useNavigate} from '@/common/hooks/navigation';
import {useTypedCachedSelector} from '@/common/hooks/useTypedSelector';
import {Icon} from '@/common/Icon';
import {SectionTag} from '@/common/info/SectionTag';
import {HyperlinkInText} from '@/common/labels/HyperlinkInText';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {Touchable} from '@/common/Touchable';
import {Typography} from '@/common/Typography';
import {dateTwelveHoursDisplay, momentLocal} from '@/core/dates';
import {noop} from '@/core/values';
import type {WallPost} from '@/model/wallPost';
import {ModalTypes} from '@/store/app/modalTypes';
import {showModal} from '@/store/app/showModal';
import {sltIsOwner} from '@/store/auth/selectors';
import {WallRoutes} from '@/store/navigation/routes';
import type {RootState} from '@/store/rootReducer';
import {sltSectionTagById} from '@/store/sections/sectionSelectors';
import type {Dispatch} from '@/store/storeAccess';
import {sltOwnOrgUserDetail} from '@/store/team/selectors';
import {togglePostLike} from '@/store/wall/wallPostOperations';
import {sltIsPostLiking} from '@/store/wall/wallPostSelectors';
import {HeartIcon} from './HeartIcon';
import {PersonRow} from './PersonRow';
import {PostPictures} from './PostPictures';
import {truncateContent} from './truncateContent';

const PostText = ({content, isWhole}: {content: string; isWhole: boolean}) => {
  const {t} = useTranslation();
  const [isOpen, setIsOpen] = useState(isWhole);
  const beginning = isOpen ? undefined : truncateContent(content);
  return (
    <Text>
      <HyperlinkInText fontSize={14} textContent={beginning ?? content} />
      {beginning && (
        <Text onPress={() => setIsOpen(true)} style={styles.more}>
          {` ${t('Read More')}`}
        </Text>
      )}
    </Text>
  );
};

/** Owners may delete any post, everybody else their own. */
const sltMayDelete = (state: RootState, {authorId}: WallPost) =>
  sltIsOwner(state) || sltOwnOrgUserDetail(state)?.id === authorId;

interface PostItemProps {
  post: WallPost;
  /** The post has the screen to itself, and shows all of its text. */
  isPostDetailsScreen?: boolean;
}

export const PostItem = ({post, isPostDetailsScreen = false}: PostItemProps) => {
  const {t} = useTranslation();
  const dispatch = useDispatch<Dispatch>();
  const navigate = useNavigate();
  const goBack = useGoBack();
  const {id: postId, authorId, sectionId, content, imageLinks, createdAt, hasLiked, likeCount, commentCount} = post;
  const {name, avatar} = useAuthor(authorId, 40);
  const sectionTag = useTypedCachedSelector(sltSectionTagById, {sectionId: sectionId ?? ''});
  const mayDelete = useTypedCachedSelector(sltMayDelete, post);
  const isLiking = useTypedCachedSelector(sltIsPostLiking, {id: postId});

  const open = () => navigate(WallRoutes.POST_DETAILS, {postId});
  const onDeletePost = isPostDetailsScreen ? goBack : noop;
  return (
    <View style={styles.post}>
      <View style={styles.row}>
        <Touchable disabled={isPostDetailsScreen} onPress={open} style={styles.head}>
          <PersonRow avatar={avatar} name={name} time={dateTwelveHoursDisplay(momentLocal(createdAt))}>
            {sectionTag ? <SectionTag label={sectionTag} /> : null}
          </PersonRow>
        </Touchable>
        {mayDelete && (
          <IconButton
            name="more-vertical"
            small
            accessibilityLabel={t('More')}
            onPress={() => void dispatch(showModal(ModalTypes.POST_MORE_ACTIONS_MODAL, {postId, onDeletePost}))}
          />
        )}
      </View>
      <PostText content={content ?? ''} isWhole={isPostDetailsScreen} />
      {imageLinks?.length ? <PostPictures imageLinks={imageLinks} /> : null}
      <View style={styles.row}>
        <Touchable
          accessibilityLabel={`${t('Like')}: ${likeCount}`}
          aria-pressed={hasLiked}
          disabled={isLiking}
          onPress={() => void dispatch(togglePostLike(postId))}
          style={styles.reaction}
        >
          <HeartIcon isLiked={hasLiked} />
          <Typography.BodyM>{likeCount}</Typography.BodyM>
        </Touchable>
        <Touchable
          accessibilityLabel={`${t('Comments')}: ${commentCount}`}
          disabled={isPostDetailsScreen}
          onPress={open}
          style={styles.reaction}
        >
          <Icon name="message-circle" size={24} color={theme.color.gray1} />
          <Typography.BodyM>{commentCount}</Typography.BodyM>
        </Touchable>
      </View>
    </View>
  );
};

const {color, spacing} = theme;
const styles = StyleSheet.create({
  post: {gap: spacing.mini, paddingTop: spacing.small},
  row: {flexDirection: 'row', alignItems: 'center', gap: spacing.tiny},
  head: {flex: 1},
  more: {color: color.turquoise},
  reaction: {flexDirection: 'row', alignItems: 'center', gap: 6, minWidth: 60, minHeight: 44},
});
