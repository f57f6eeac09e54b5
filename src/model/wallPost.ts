import type {IsoTime} from '@/core/dates';
import {entity} from '@/core/normalise';

/** A message on the wall that the staff of a section, or of the whole organisation, can read. */
export interface WallPost {
  id: string;
  /** The author's `OrgUserDetail`, or `SYSTEM_AUTHOR`. */
  authorId: string;
  /** Null when the whole organisation can read it. */
  sectionId: string | null;
  content: string;
  imageLinks?: readonly string[] | null;
  createdAt: IsoTime;
  likeCount: number;
  /** Whether the signed-in user likes it. */
  hasLiked: boolean;
  commentCount: number;
}
export interface WallPostComment {
  id: string;
  postId: string;
  /** The author. */
  orgUserDetailId: string;
  content: string;
  createdAt: IsoTime;
}

export const wallPostSchemaKey = 'WallPost';
export const wallPostCommentSchemaKey = 'WallPostComment';
export const wallPostLikeSchemaKey = 'WallPostLike';
export const wallPostSchema = entity(wallPostSchemaKey);
export const wallPostCommentSchema = entity(wallPostCommentSchemaKey);
export const wallPostLikeSchema = entity(wallPostLikeSchemaKey);
export const wallPostListSchema = [wallPostSchema] as const;
