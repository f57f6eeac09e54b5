import type {WallPost, WallPostComment} from '../../src/model/wallPost';
import {GINZA, MATCHA} from './people';
import {table} from './table';

export type Post = Omit<WallPost, 'likeCount' | 'hasLiked' | 'commentCount'> & {
  organisationId: string;
  /** Who likes it. */
  likes: string[];
};

const MEI_LING = `${MATCHA}-u2`;

/** What the members of an organisation tell each other. */
export const createWall = (now: Date) => {
  const hoursAgo = (hours: number) => new Date(now.getTime() - hours * 60 * 60 * 1000).toISOString();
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
  return {
    wallPosts: table<Post>([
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
    /** When each member has looked at the wall last. */
    wallViews: new Map<string, string>([[MEI_LING, hoursAgo(24)]]),
  };
};
