/*
 * Serves the wall of an organisation: posts, comments, likes and the count of unseen posts.
 * Reading, liking, commenting on and deleting a post all start from visiblePosts, so a caller
 * reaches no post there that the list would hide. Times are ISO strings in UTC, which sort as text
 * in the order of time; sorting, paging and the unseen count rest on that.
 */
import {placeId} from '../demo/staff';
import {add, where} from '../demo/table';
import type {StoredPost} from '../demo/wall';
import {findRow, found, ofOrganisation, Refusal, type Call, type Resource} from '../resource';

/**
 * Authors of posts and comments are stored by this place id, but likes by the plain user id, so
 * the two must not be compared.
 */
const memberOf = ({organisationId, userId}: Call) => placeId(organisationId, userId);

/** Posts to the whole organisation, and to the caller's own sections. */
const visiblePosts = (call: Call) => {
  // A post without a section is for everybody; an owner also sees the posts of sections that they
  // do not belong to.
  const sections = where(call.demo.sectionUsers, {userId: call.userId}).map(({sectionId}) => sectionId);
  return ofOrganisation(call, call.demo.wallPosts)
    .filter(({sectionId}) => !sectionId || sections.includes(sectionId) || call.accessLevel === 'owner')
    .sort((a, b) => (a.createdAt < b.createdAt ? 1 : -1));
};
const findPost = (call: Call) => found(visiblePosts(call).find(({id}) => id === call.parameters.id));
/**
 * The ids of those who liked the post stay inside; the reply tells only how many they are and
 * whether the caller is one.
 */
const reply = (call: Call, {likes, ...post}: StoredPost) => ({
  ...post,
  likeCount: likes.length,
  hasLiked: likes.includes(call.userId),
  commentCount: where(call.demo.wallComments, {postId: post.id}).length,
});
const now = ({demo}: Call) => demo.time().toISOString();

export const wall: Resource = {
  'GET /wall/posts': call => {
    const {cursor, limit = '20'} = call.query;
    const older = visiblePosts(call).filter(({createdAt}) => !cursor || createdAt < cursor);
    // With 25 posts and a limit of 20, the first page ends at the 20th, whose time becomes the
    // cursor. The next call keeps the 5 older ones and answers with a null cursor.
    const page = older.slice(0, Number(limit));
    const hasMore = older.length > page.length;
    return {
      data: page.map(post => reply(call, post)),
      nextCursor: hasMore ? page.at(-1)?.createdAt : null,
      hasMore,
    };
  },
  'GET /wall/posts/:id': call => {
    const post = findPost(call);
    return {...reply(call, post), WallPostComments: where(call.demo.wallComments, {postId: post.id})};
  },
  'POST /wall/posts': (call: Call<Pick<StoredPost, 'sectionId' | 'content' | 'imageLinks'>>) => {
    const {sectionId, content, imageLinks} = call.body;
    if (sectionId) findRow(call, call.demo.sections, sectionId);
    const {organisationId} = call;
    const written = {organisationId, authorId: memberOf(call), createdAt: now(call), likes: []};
    return reply(call, add(call.demo.wallPosts, {...written, sectionId, content, imageLinks}));
  },
  'DELETE /wall/posts/:id': call => {
    const post = findPost(call);
    if (post.authorId !== memberOf(call) && call.accessLevel !== 'owner') throw new Refusal(403, 'Not your post');
    call.demo.wallPosts.delete(post.id);
  },
  'POST /wall/posts/:id/comments': (call: Call<{content: string}>) =>
    add(call.demo.wallComments, {
      postId: findPost(call).id,
      orgUserDetailId: memberOf(call),
      content: call.body.content,
      createdAt: now(call),
    }),
  'DELETE /wall/comments/:id': call => {
    // Matching the id and the author together means that somebody else's comment is not found,
    // even for an owner.
    const own = where(call.demo.wallComments, {id: call.parameters.id, orgUserDetailId: memberOf(call)});
    call.demo.wallComments.delete(found(own[0]).id);
  },
  'POST /wall/posts/:id/like': call => {
    const post = findPost(call);
    const {userId} = call;
    // A second like takes the first one back: for u5, [u2, u5] becomes [u2], and then [u2, u5]
    // again.
    post.likes = post.likes.includes(userId) ? post.likes.filter(id => id !== userId) : [...post.likes, userId];
    return reply(call, post);
  },
  'GET /wall/unseen-count': call => {
    // Whoever has never opened the wall has the empty string here, which sorts before every time,
    // so all visible posts count.
    const seen = call.demo.wallViews.get(memberOf(call)) ?? '';
    return {unseenCount: visiblePosts(call).filter(({createdAt}) => createdAt > seen).length};
  },
  'POST /wall/mark-viewed': call => void call.demo.wallViews.set(memberOf(call), now(call)),
};
