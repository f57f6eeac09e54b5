import type {Server} from 'node:http';
import {WebSocketServer, type WebSocket} from 'ws';

interface Request {
  t: 'd';
  d: {r: number; a: string; b: {p?: string; d?: unknown}};
}
type Tree = {[key: string]: unknown};

const partsOf = (path: string) => path.split('/').filter(Boolean);

/** The hosted realtime database, as its client speaks to it: one tree, whose listeners hear of every change below them. */
export const serveDatabase = (server: Server) => {
  const tree: Tree = {};
  const listeners = new Map<WebSocket, Set<string>>();
  const sockets = new WebSocketServer({noServer: true});
  server.on('upgrade', (request, socket, head) => {
    if (request.url?.startsWith('/.ws')) {
      sockets.handleUpgrade(request, socket, head, client => sockets.emit('connection', client, request));
    } else socket.destroy();
  });

  const read = (path: string) =>
    partsOf(path).reduce<unknown>((node, key) => (node as Tree | null | undefined)?.[key], tree) ?? null;

  const write = (path: string, value: unknown) => {
    const keys = partsOf(path);
    const last = keys.pop() ?? '';
    const parent = keys.reduce<Tree>((node, key) => (node[key] ??= {}) as Tree, tree);
    parent[last] = value;
    const changed = partsOf(path).join('/');
    for (const [socket, paths] of listeners) {
      for (const listened of paths) {
        if (`${changed}/`.startsWith(`${listened}/`) || `${listened}/`.startsWith(`${changed}/`) || !listened) {
          send(socket, {t: 'd', d: {a: 'd', b: {p: listened, d: read(listened)}}});
        }
      }
    }
  };

  const send = (socket: WebSocket, message: object) => socket.send(JSON.stringify(message));

  sockets.on('connection', (socket: WebSocket, request: {headers: {host?: string}}) => {
    const paths = new Set<string>();
    listeners.set(socket, paths);
    socket.on('close', () => listeners.delete(socket));
    send(socket, {t: 'c', d: {t: 'h', d: {ts: Date.now(), v: '5', h: request.headers.host, s: 'local'}}});
    socket.on('message', data => {
      const text = String(data);
      if (!text.startsWith('{')) return; // a keep-alive
      const {d} = JSON.parse(text) as Request;
      if (!d?.a) return;
      const path = partsOf(d.b.p ?? '').join('/');
      const answer = (result: unknown = {}) => send(socket, {t: 'd', d: {r: d.r, b: {s: 'ok', d: result}}});
      if (d.a === 'q') {
        paths.add(path);
        send(socket, {t: 'd', d: {a: 'd', b: {p: path, d: read(path)}}});
      }
      if (d.a === 'n') paths.delete(path);
      if (d.a === 'p') write(path, d.b.d);
      if (d.a === 'm') Object.entries((d.b.d ?? {}) as Tree).forEach(([key, value]) => write(`${path}/${key}`, value));
      answer(d.a === 'g' ? read(path) : {});
    });
  });

  return {write, stop: () => sockets.clients.forEach(client => client.terminate())};
};
export type Database = ReturnType<typeof serveDatabase>;
