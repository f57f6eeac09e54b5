/*
 * Answers a realtime-database protocol over WebSockets from the demo's records. Each connection
 * becomes a client with a user id, set by the auth action, and a map of the paths it listens to.
 * Reads go to a tree built afresh for that user, while writes change only the stored
 * notifications. Nothing tracks single changes: publish rebuilds each client's tree and sends the
 * values that differ from those sent last, so a change elsewhere in the state stays unseen until
 * someone calls it.
 */
import type {IncomingMessage} from 'node:http';
import type {Duplex} from 'node:stream';
import {WebSocketServer, type WebSocket} from 'ws';
import type {Demo} from './demo';
import {where} from './demo/table';
import type {State} from './state';
import {readIdToken} from './tokens';
import {claimOf} from './userReplies';

type Tree = {[key: string]: unknown};

/** The part of the database that a person may see. It is not stored, but made from the records of the moment. */
const treeFor = (demo: Demo, uid: string): Tree => {
  if (!demo.people.has(uid)) return {};
  // Only the person's own inactive places are left out; colleagues are listed whatever their
  // status. The person is among them, and someone met in two organisations appears once in Users
  // but has an OrgUser entry for each.
  const places = where(demo.orgUsers, {userId: uid}).filter(({status}) => status !== 'INACTIVE');
  const colleagues = places.flatMap(({organisationId}) => where(demo.orgUsers, {organisationId}));
  const membersOf = (organisationId: string) =>
    Object.fromEntries(where(demo.orgUsers, {organisationId}).map(({userId, id}) => [userId, id]));
  const userOf = (userId: string) => {
    const {profile, claimsUpdatedAt: lastUpdateTime} = demo.people.get(userId) ?? {};
    return [userId, {...profile, orgClaim: {...claimOf(demo, userId), lastUpdateTime}}];
  };
  return {
    Organisations: Object.fromEntries(
      places.map(({organisationId}) => [organisationId, {members: membersOf(organisationId)}]),
    ),
    OrgUser: Object.fromEntries(colleagues.map(orgUser => [orgUser.id, orgUser])),
    Users: Object.fromEntries([uid, ...colleagues.map(({userId}) => userId)].map(userOf)),
    UserNotifications: {[uid]: demo.notifications[uid]},
  };
};

const partsOf = (path = '') => path.split('/').filter(Boolean);
/**
 * Walks down key by key. A missing step gives null, not undefined, so that the value can be sent
 * as JSON; an empty path gives the whole tree.
 */
const read = (tree: Tree, keys: readonly string[]) =>
  keys.reduce<unknown>((node, key) => (node as Tree | null | undefined)?.[key], tree) ?? null;

/**
 * A symbol of its own cannot be mistaken for a value that an action returns, null and undefined
 * included.
 */
const DENIED = Symbol('denied');

/**
 * The answer carries r back unchanged, and a picks the entry in actions.
 */
interface Request {
  r: number;
  a: string;
  b: {p?: string; d?: unknown; cred?: string};
}
interface Client {
  socket: WebSocket;
  uid: string;
  /** For each path that the client listens to, the value that it was sent last, as JSON. */
  told: Map<string, string | undefined>;
}

/** Answers for the hosted realtime database. */
export const createDatabase = (state: State) => {
  const sockets = new WebSocketServer({noServer: true});
  const clients = new Set<Client>();
  const send = ({socket}: Client, message: object) => socket.send(JSON.stringify(message));

  /** Sends a client the values that it listens to and that have changed. */
  const update = (client: Client) => {
    const tree = treeFor(state.demo, client.uid);
    // A path just added has undefined here, which equals no JSON text, so its first value is sent
    // even if that is null.
    for (const [path, told] of client.told) {
      const value = read(tree, partsOf(path));
      const text = JSON.stringify(value);
      if (text === told) continue;
      client.told.set(path, text);
      send(client, {t: 'd', d: {a: 'd', b: {p: path, d: value}}});
    }
  };
  const publish = () => clients.forEach(update);

  /** People may write to their own notifications, and to nothing else. */
  const write = ({uid}: Client, path: string, value: unknown) => {
    // For 'UserNotifications/u5/n1/isRead' the owner is u5, the last key is isRead and the parent
    // is the entry n1. The parent must exist already, as no steps in between are created.
    const [kind, owner, ...keys] = partsOf(path);
    const last = keys.pop();
    const parent = read(state.demo.notifications, [uid, ...keys]) as Tree | null;
    if (kind !== 'UserNotifications' || owner !== uid || !last || !parent) return DENIED;
    parent[last] = value;
  };

  const actions: Record<string, (client: Client, path: string, body: Request['b']) => unknown> = {
    auth: (client, _path, {cred}) => {
      client.uid = readIdToken(state.demo, cred)?.userId ?? '';
    },
    unauth: client => {
      client.uid = '';
    },
    g: (client, path) => read(treeFor(state.demo, client.uid), partsOf(path)),
    // Forgetting the last value makes update send it again on a repeated listen. The value goes
    // out before the answer to the request itself.
    q: (client, path) => {
      client.told.set(path, undefined);
      update(client);
    },
    n: (client, path) => void client.told.delete(path),
    p: (client, path, {d: value}) => write(client, path, value),
    // Writes each field as a path of its own, and answers with the result of the first.
    m: (client, path, {d: fields}) =>
      Object.entries(fields ?? {}).map(([key, value]) => write(client, `${path}/${key}`, value))[0],
  };
  // Reading needs a path of at least two parts, the second of which must be in the user's tree
  // under the first. Writes are checked in write instead.
  const isDenied = ({uid}: Client, action: string, path: string) => {
    const [kind = '', id = ''] = partsOf(path);
    return (action === 'q' || action === 'g') && !(id in ((treeFor(state.demo, uid)[kind] as Tree | undefined) ?? {}));
  };

  const connect = (socket: WebSocket, host?: string) => {
    const client: Client = {socket, uid: '', told: new Map()};
    clients.add(client);
    socket.on('close', () => clients.delete(client));
    send(client, {t: 'c', d: {t: 'h', d: {ts: Date.now(), v: '5', h: host, s: 'local'}}});
    socket.on('message', data => {
      const text = String(data);
      if (!text.startsWith('{')) return; // a keep-alive
      const {t: layer, d: request} = JSON.parse(text) as {t: string; d: Request};
      if (layer !== 'd') return;
      const {r, a: action, b: body} = request;
      const path = body.p ?? '';
      // The check comes before the action, so a denied path is never added to the ones listened
      // to.
      const result = isDenied(client, action, path) ? DENIED : actions[action]?.(client, path, body);
      const answer =
        result === DENIED
          ? {s: 'permission_denied', d: 'Permission denied'}
          : {s: 'ok', d: result === undefined ? {} : result};
      send(client, {t: 'd', d: {r, b: answer}});
      // Comes after the answer, and reaches all clients that listen, the writer among them.
      if (action === 'p' || action === 'm') publish();
    });
  };

  return {
    publish,
    upgrade: (request: IncomingMessage, socket: Duplex, head: Buffer) => {
      // With noServer, nothing else deals with an upgrade for another path, so its socket is
      // closed here.
      if (!request.url?.startsWith('/.ws')) return void socket.destroy();
      sockets.handleUpgrade(request, socket, head, client => connect(client, request.headers.host));
    },
    stop: () => clients.forEach(({socket}) => socket.terminate()),
  };
};
export type Database = ReturnType<typeof createDatabase>;
