import {getErrorMsg} from '@/core/apiError';
import {showToast} from '@/core/toast';
import {thunkOf} from '@/store/thunkOf';
import {wallApi} from './wallApi';
import * as actions from './wallPostActions';

/** Describes a failure in the service's own words or, if it gives none, with `text`. */
const orElse = (text: string) => (error: unknown) => getErrorMsg(error) ?? text;

export const fetchWallFeed = thunkOf(
  actions.fetchWallFeedFamily,
  ({cursor, limit}) => wallApi.list(cursor, limit),
  orElse('Failed to load wall feed'),
);
export const fetchPostDetails = thunkOf(
  actions.fetchPostDetailsFamily,
  wallApi.show,
  orElse('Failed to load post details'),
);
export const createPost = thunkOf(
  actions.createPostFamily,
  async ({sectionId, content, imageLinks}) => {
    const created = await wallApi.create(sectionId, content, imageLinks);
    showToast('Post was created successfully');
    return created;
  },
  orElse('Failed to create post'),
);
export const deletePost = thunkOf(
  actions.deletePostFamily,
  async ({postId}) => {
    await wallApi.destroy(postId);
    showToast('Post deleted successfully');
  },
  orElse('Failed to delete post'),
);
export const addComment = thunkOf(
  actions.addCommentFamily,
  ({postId, content}) => wallApi.postComment(postId, content),
  orElse('Failed to add comment'),
);
export const deleteComment = thunkOf(
  actions.deleteCommentFamily,
  ({commentId}) => wallApi.destroyComment(commentId),
  orElse('Failed to delete comment'),
);
export const togglePostLike = thunkOf(
  actions.togglePostLikeFamily,
  wallApi.toggleLike,
  orElse('Failed to like/unlike post'),
);
export const fetchUnseenCount = thunkOf(
  actions.fetchUnseenCountFamily,
  wallApi.getUnseenCount,
  orElse('Failed to load unseen count'),
);
export const markWallViewed = thunkOf(
  actions.markWallViewedFamily,
  wallApi.markViewed,
  orElse('Failed to mark wall as viewed'),
);
