import {waitFor} from '@testing-library/react-native';
import {createServer, type IncomingMessage} from 'node:http';
import type {AddressInfo} from 'node:net';
import {api} from '@/core/api';
import {buildConfig} from '@/platform/buildConfig';

export interface Call {
  method: string;
  path: string;
  headers: IncomingMessage['headers'];
  body: unknown;
}
interface Answer {
  status?: number;
  /** A text goes out as it is, anything else as JSON. */
  body?: unknown;
  /** The line breaks before an answer. */
  drop?: boolean;
}
type Answers = Record<string, Answer | ((call: Call) => Answer | Promise<Answer>)>;

const readBody = async (request: IncomingMessage) => {
  let text = '';
  for await (const chunk of request) text += chunk;
  return text ? (JSON.parse(text) as unknown) : undefined;
};

/**
 * The service as a test tells it to be, on a real port: nothing between the app and the wire is faked.
 * `answers` is keyed by method and path ("GET /roles"); what it lacks is answered with 404.
 */
export const startWire = async (answers: Answers = {}) => {
  const calls: Call[] = [];
  const server = createServer(async (request, response) => {
    const call: Call = {
      method: request.method ?? '',
      path: request.url ?? '',
      headers: request.headers,
      body: await readBody(request),
    };
    calls.push(call);
    const told = answers[`${call.method} ${call.path}`] ?? answers[`${call.method} ${call.path.split('?')[0]}`];
    const {status = told ? 200 : 404, body, drop} = (typeof told === 'function' ? await told(call) : told) ?? {};
    if (drop) return void request.socket.destroy();
    response.writeHead(status, {'Content-Type': 'application/json'});
    response.end(typeof body === 'string' ? body : JSON.stringify(body));
  });
  await new Promise<void>(resolve => server.listen(0, '127.0.0.1', resolve));
  buildConfig.VANTOR_URL = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
  api.setTokenSource(async () => 'fresh-token');
  api.setToken('test-token');
  return {
    answers,
    calls,
    stop: () => {
      server.closeAllConnections();
      return new Promise(resolve => server.close(resolve));
    },
  };
};

/** Until everything that waits for the wire has had its turn. */
export const until = (condition: () => boolean, timeout = 2000) =>
  waitFor(
    () => {
      if (!condition()) throw new Error(`Still not so after ${timeout} ms: ${condition}`);
    },
    {timeout, interval: 5},
  );
