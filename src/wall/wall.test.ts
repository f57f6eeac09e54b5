import {addToastHost, hideToast} from '@/core/toast';
import type {OwnUser} from '@/model/user';
import {realtimeDatabase} from '@/platform/services/database';
import {fetchOwnUser} from '@/store/auth/actions';
import {configureStore, type Store} from '@/store/store';
import {updateAnnouncementRecipient} from '@/store/wall/actions';
import {loadNotifications, markNotificationRead} from '@/store/wall/notificationOperations';
import {getNotifications, getNotificationsError} from '@/store/wall/notificationSelectors';
import {fetchWallFeed, togglePostLike} from '@/store/wall/wallPostOperations';
import {
  sltAllWallPosts,
  sltIsWallFeedLoading,
  sltWallFeedCursor,
  sltWallPostById,
} from '@/store/wall/wallPostSelectors';
import {startWire, until} from '@/testing/wire';
import {truncateContent} from './components/truncateContent';

const post = (day: number) => ({id: `p${day}`, createdAt: `2024-03-0${day}`, hasLiked: false, likeCount: 4});
const page = (days: readonly number[], nextCursor: string | null = null) => ({
  body: {data: days.map(post), nextCursor, hasMore: Boolean(nextCursor)},
});

let wire: Awaited<ReturnType<typeof startWire>>;
let store: Store;
let toasts: unknown[];
let removeHost: () => void;
const shown = () => sltAllWallPosts(store.getState()).map(({id}) => id);
const refresh = () => store.dispatch(fetchWallFeed({isRefresh: true}));
/** Answers a call when it is told to. */
const hold = (call: string, answer: object) =>
  new Promise<() => void>(arrived => {
    wire.answers[call] = () => new Promise(resolve => arrived(() => resolve(answer)));
  });

beforeEach(async () => {
  toasts = [];
  removeHost = addToastHost(toast => toasts.push(toast?.text));
  wire = await startWire({'GET /wall/posts': page([3, 2], 'older')});
  ({store} = configureStore());
  await refresh();
});
afterEach(() => {
  hideToast();
  removeHost();
  return wire.stop();
});

test.each([
  ['a'.repeat(360), undefined],
  ['a'.repeat(361), `${'a'.repeat(360)}...`],
  [`${'a'.repeat(359)}😀`, `${'a'.repeat(359)}...`],
  [`${'a'.repeat(340)} https://example.com/menu`, `${'a'.repeat(340)} ...`],
])('the feed cuts a long text, but no character and no link in two (%#)', (content, beginning) =>
  expect(truncateContent(content)).toBe(beginning),
);

test('a page that comes after a refresh has begun is dropped, and the refresh is still awaited', async () => {
  const older = hold('GET /wall/posts?cursor=older&limit=20', page([1]));
  const asked = store.dispatch(fetchWallFeed({cursor: 'older'}));
  const answerOlder = await older;
  const newest = hold('GET /wall/posts?limit=20', page([4, 3], 'newer'));
  const refreshed = refresh();
  const answerNewest = await newest;
  answerOlder();
  await asked;
  expect([shown(), sltIsWallFeedLoading(store.getState())]).toEqual([['p3', 'p2'], true]);
  answerNewest();
  await refreshed;
  expect([shown(), sltIsWallFeedLoading(store.getState())]).toEqual([['p4', 'p3'], false]);
  expect(sltWallFeedCursor(store.getState())).toBe('newer');
});

test('a like shows at once, whatever a refresh says meanwhile, and is taken back when it is refused', async () => {
  const like = hold('POST /wall/posts/p3/like', {status: 500, body: {statusCode: 500}});
  const liked = store.dispatch(togglePostLike('p3'));
  const refuse = await like;
  await refresh();
  expect(sltWallPostById(store.getState(), 'p3')).toMatchObject({hasLiked: true, likeCount: 5});
  refuse();
  await liked;
  expect(sltWallPostById(store.getState(), 'p3')).toMatchObject({hasLiked: false, likeCount: 4});
  expect(toasts).toContain('Failed to like/unlike post');
});

test('a refused acknowledgement is told, also when its announcement is marked as read meanwhile', async () => {
  const answers = [{status: 500, body: {statusCode: 500, message: 'Try later'}}, {body: {id: 'row', isRead: true}}];
  wire.answers['PATCH /recipient/row'] = () => answers.shift()!;
  store.dispatch(updateAnnouncementRecipient.request({id: 'row', acknowledge: true}));
  store.dispatch(updateAnnouncementRecipient.request({id: 'row'}));
  await until(() => 'row' in store.getState().entities.announcementRecipients.list);
  expect(toasts).toContain('Try later');
});

test('notifications that could not be loaded stay unknown when their screen is left', async () => {
  store.dispatch(fetchOwnUser.success({uid: 'u5'} as OwnUser));
  const feed = {a: {createdAt: 1, read: false}, b: {createdAt: 3}, c: {createdAt: 2, read: true}};
  const readLast = jest.spyOn(realtimeDatabase, 'readLast').mockRejectedValueOnce(new Error('Client is offline.'));
  const merge = jest.spyOn(realtimeDatabase, 'merge').mockResolvedValue();
  await store.dispatch(loadNotifications());
  store.dispatch(markNotificationRead());
  expect(getNotificationsError(store.getState())).toEqual(new Error('Client is offline.'));

  readLast.mockResolvedValueOnce(feed);
  await store.dispatch(loadNotifications());
  expect(getNotifications(store.getState()).map(({id}) => id)).toEqual(['b', 'c', 'a']);
  store.dispatch(markNotificationRead());
  expect(merge.mock.calls).toEqual([['UserNotifications/u5/a', {read: true}]]);
  expect(getNotifications(store.getState())[2]).toMatchObject({id: 'a', read: true});
  jest.restoreAllMocks();
});
