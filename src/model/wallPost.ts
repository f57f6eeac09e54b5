import {entity} from '@/core/normalise';

export interface WallPost {
  id: string;
  /** The employment of whoever wrote it, or `SYSTEM_AUTHOR`. */
  authorId: string;
  /** Null for the whole organisation. */
  sectionId: string | null;
  content: string;
  imageLinks?: readonly string[] | null;
  createdAt: string;
  likeCount: number;
  /** By the signed-in user. */
  hasLiked: boolean;
  commentCount: number;
}
export interface WallPostComment {
  id: string;
  postId: string;
  orgUserDetailId: string;
  content: string;
  createdAt: string;
}

export const wallPostSchemaKey = 'WallPost';
export const wallPostCommentSchemaKey = 'WallPostComment';
export const wallPostLikeSchemaKey = 'WallPostLike';
export const wallPostSchema = entity(wallPostSchemaKey);
export const wallPostCommentSchema = entity(wallPostCommentSchemaKey);
export const wallPostLikeSchema = entity(wallPostLikeSchemaKey);
export const wallPostListSchema = [wallPostSchema] as const;
