import {configure, waitFor} from '@testing-library/react-native';
import {createServer, type IncomingMessage, type RequestListener, type Server} from 'node:http';
import type {AddressInfo} from 'node:net';
import {api} from '@/core/api';
import {endScope} from '@/core/sessionScope';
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
  /** The connection breaks before an answer. */
  drop?: boolean;
}
/** The service's answers by method and path: "GET /roles", or "GET /roles?page=2" where the query matters. */
export type Answers = Record<string, Answer | ((call: Call) => Answer | Promise<Answer>)>;

const namesOf = ({method, path}: Call) => [`${method} ${path}`, `${method} ${path.split('?')[0]}`];

const createService = (answers: Answers) => {
  const calls: Call[] = [];
  return {
    /** A test can change them at any time. Any other call is answered with 404. */
    answers,
    calls,
    /** The bodies of all calls to "POST /roles" so far. */
    sent: (name: string) => calls.filter(call => namesOf(call).includes(name)).map(({body}) => body),
    /** Keeps calls to `name` waiting for their answer until the returned function is called. */
    holdAnswer: (name: string, answer: Answer) => {
      let release = () => {};
      const released = new Promise<void>(resolve => (release = resolve));
      answers[name] = () => released.then(() => answer);
      return release;
    },
  };
};
export type Service = ReturnType<typeof createService>;

let service = createService({});

const readText = async (request: IncomingMessage) => {
  let text = '';
  for await (const chunk of request) text += chunk;
  return text;
};

const answerCall: RequestListener = async (request, response) => {
  const {method = '', url: path = '', headers} = request;
  const {answers, calls} = service;
  const text = await readText(request).catch(() => undefined);
  if (text === undefined) return; // the app has given the call up
  const call: Call = {method, path, headers, body: text ? (JSON.parse(text) as unknown) : undefined};
  calls.push(call);
  const told = namesOf(call)
    .map(name => answers[name])
    .find(Boolean);
  const {status = told ? 200 : 404, body, drop} = (typeof told === 'function' ? await told(call) : told) ?? {};
  if (drop) return void request.socket.destroy();
  // a test sets the app's clock as it likes
  response.sendDate = false;
  response.writeHead(status, {'Content-Type': 'application/json', Connection: 'close'});
  response.end(typeof body === 'string' ? body : JSON.stringify(body));
};

// Each test has a port of its own: on the same one, a call could run into a connection that the test before has left.
let server: Server;
beforeEach(() => new Promise<void>(resolve => (server = createServer(answerCall).listen(0, '127.0.0.1', resolve))));
afterEach(() => {
  // whatever the test still waits for must not reach the next one
  endScope();
  server.close();
  server.closeAllConnections();
});

/** Starts a service that answers as told. It has a real port: nothing between the app and the network is faked. */
export const openService = (answers: Answers = {}): Service => {
  service = createService(answers);
  buildConfig.VANTOR_URL = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
  api.setTokenSource(async () => 'fresh-token');
  api.setToken('test-token');
  return service;
};

/** The service's answer to a call that it refuses. */
export const refusal = (statusCode: number, message?: string, more: object = {}): Answer => ({
  status: statusCode,
  body: {statusCode, message, ...more},
});

// on a busy machine an answer can take seconds
configure({asyncUtilTimeout: 30_000});

/** Waits until the service's answers have had their effect. */
export const until = (condition: () => boolean) =>
  waitFor(
    () => {
      if (!condition()) throw new Error(`Still not so: ${condition}`);
    },
    {interval: 10},
  );
