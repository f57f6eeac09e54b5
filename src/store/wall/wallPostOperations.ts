import {createAsyncThunk} from '@reduxjs/toolkit';
import {getErrorMsg} from '@/core/apiError';
import {getThunkErrorHandler} from '@/core/asyncAction';
import {isCancelled} from '@/core/sessionScope';
import {showToast} from '@/core/toast';
import {wallApi} from './wallApi';

/** A failure is told in the service's words, or in these. */
const operation = <Argument, Result>(name: string, failure: string, call: (argument: Argument) => Promise<Result>) =>
  createAsyncThunk<Result, Argument>(
    `wallPosts/${name}`,
    getThunkErrorHandler(async (argument: Argument) => {
      try {
        return await call(argument);
      } catch (error) {
        if (!isCancelled(error)) showToast(getErrorMsg(error) ?? failure);
        throw error;
      }
    }),
  );

interface FeedRequest {
  cursor?: string | null;
  limit?: number;
  /** What is held and does not come again disappears. */
  isRefresh?: boolean;
}
export const fetchWallFeed = operation('fetchFeed', 'Failed to load wall feed', ({cursor, limit}: FeedRequest) =>
  wallApi.list(cursor, limit),
);
export const fetchPostDetails = operation('fetchPostDetails', 'Failed to load post details', wallApi.show);
export const createPost = operation(
  'createPost',
  'Failed to create post',
  async (post: {sectionId: string | null; content: string; imageLinks: readonly string[]}) => {
    const created = await wallApi.create(post.sectionId, post.content, post.imageLinks);
    showToast('Post was created successfully');
    return created;
  },
);
export const deletePost = operation('deletePost', 'Failed to delete post', async ({postId}: {postId: string}) => {
  await wallApi.destroy(postId);
  showToast('Post deleted successfully');
});
export const addComment = operation(
  'addComment',
  'Failed to add comment',
  ({postId, content}: {postId: string; content: string}) => wallApi.postComment(postId, content),
);
export const deleteComment = operation(
  'deleteComment',
  'Failed to delete comment',
  ({commentId}: {commentId: string; postId: string}) => wallApi.destroyComment(commentId),
);
export const togglePostLike = operation('toggleLike', 'Failed to like/unlike post', wallApi.toggleLike);
export const fetchUnseenCount = operation('fetchUnseenCount', 'Failed to load unseen count', (_: void) =>
  wallApi.getUnseenCount(),
);
export const markWallViewed = operation('markViewed', 'Failed to mark wall as viewed', (_: void) =>
  wallApi.markViewed(),
);
