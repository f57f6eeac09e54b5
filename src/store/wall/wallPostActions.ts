import {createThunkFamily} from '@/core/asyncAction';
import type {WallPost, WallPostComment} from '@/model/wallPost';

interface FeedRequest {
  cursor?: string | null;
  limit?: number;
  /** True to replace all posts by the new page. */
  isRefresh?: boolean;
}
export interface FeedPage {
  data: readonly WallPost[];
  /** The cursor to ask for older posts with. */
  nextCursor: string | null;
  hasMore: boolean;
}
export const fetchWallFeedFamily = createThunkFamily<FeedRequest, FeedPage>('wallPosts/fetchFeed');
export const fetchPostDetailsFamily = createThunkFamily<string, {WallPostComments?: readonly WallPostComment[]}>(
  'wallPosts/fetchPostDetails',
);
export const createPostFamily = createThunkFamily<
  {sectionId: string | null; content: string; imageLinks: readonly string[]},
  WallPost
>('wallPosts/createPost');
export const deletePostFamily = createThunkFamily<{postId: string}>('wallPosts/deletePost');
export const addCommentFamily = createThunkFamily<{postId: string; content: string}, WallPostComment>(
  'wallPosts/addComment',
);
export const deleteCommentFamily = createThunkFamily<{commentId: string; postId: string}>('wallPosts/deleteComment');
export const togglePostLikeFamily = createThunkFamily<string, WallPost>('wallPosts/toggleLike');
export const fetchUnseenCountFamily = createThunkFamily<void, {unseenCount: number}>('wallPosts/fetchUnseenCount');
export const markWallViewedFamily = createThunkFamily('wallPosts/markViewed');
