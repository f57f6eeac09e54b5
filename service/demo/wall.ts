/*
 * Builds the wall of MATCHA: posts, a comment and the time of a member's last look. Every time is
 * counted back from the same `now`, so their order holds whenever it runs.
 */
import type {WallPost, WallPostComment} from '@/model/wallPost';
import {GINZA, MATCHA} from './people';
import {table, type OfOrganisation} from './table';
import {hoursFrom} from './times';

/**
 * Counts and `hasLiked` are left out: likes are kept as a list, and comments have their own table,
 * tied to a post by `postId`.
 */
export type StoredPost = OfOrganisation<Omit<WallPost, 'likeCount' | 'hasLiked' | 'commentCount'>> & {
  /** The users who like it. */
  likes: string[];
};

const MEI_LING = `${MATCHA}-u2`;

/** Posts and comments on the wall of Matcha Stand. */
export const createWall = (now: Date) => {
  const hoursAgo = (hours: number) => hoursFrom(now, -hours);
  const post = (id: string, authorId: string, hours: number, content: string, sectionId: string | null = null) => ({
    id,
    organisationId: MATCHA,
    authorId,
    sectionId,
    content,
    imageLinks: [],
    createdAt: hoursAgo(hours),
    likes: [],
  });
  // The last look was 24 hours ago, so the post from 3 hours ago is newer than it and the other
  // two are older.
  return {
    wallPosts: table<StoredPost>([
      post('welcome', 'Rostiva', 200, 'Welcome to your wall! Share news, photos and thanks with your team.'),
      post('whisks', MEI_LING, 30, 'The new whisks have arrived. They are in the second drawer.', GINZA),
      post('festival', 'Rostiva', 3, 'The Ginza festival is this weekend: expect long queues.'),
    ]),
    wallComments: table<WallPostComment>([
      {
        id: 'thanks',
        postId: 'welcome',
        orgUserDetailId: MEI_LING,
        content: 'Good to be here!',
        createdAt: hoursAgo(199),
      },
    ]),
    /** When each member looked at the wall last. */
    wallViews: new Map<string, string>([[MEI_LING, hoursAgo(24)]]),
  };
};
