/*
 * Builds the HTTP app around one shared state and starts a Node server for it. A request passes
 * the middleware, then the routes of the serve functions, then those of the two resource tables,
 * whose results become JSON; a thrown Refusal becomes an error reply. The realtime database works
 * on the same state and the same server, and requests other than GET make it publish once they are
 * answered.
 */
import {serve} from '@hono/node-server';
import {Hono, type Context} from 'hono';
import {cors} from 'hono/cors';
import type {Server} from 'node:http';
import type {AddressInfo} from 'node:net';
import {createDatabase, type Database} from './database';
import type {Demo} from './demo';
import {placeOf} from './demo/staff';
import {serveFileStore} from './fileStore';
import {serveIdentity} from './identity';
import {Refusal, type Call, type Resource} from './resource';
import {publicResources, resources} from './resources';
import {createState, type State} from './state';
import {answerAsTold, serveSteering} from './steering';
import {serveTelemetry} from './telemetry';
import {readIdToken} from './tokens';
import {serveWebPages} from './webPages';

type Caller = Pick<Call, 'userId' | 'organisationId' | 'accessLevel'>;

const createApp = (state: State, database: Database) => {
  const app = new Hono();
  app.use(cors({origin: origin => origin, credentials: true, exposeHeaders: ['Date']}));
  // What follows next() runs once the answer is there. Hono turns a thrown error into a reply
  // within next(), so a refused POST also gets the demo's time and a publish.
  app.use(async (context, next) => {
    await next();
    context.header('Date', state.demo.time().toDate().toUTCString());
    if (context.req.method !== 'GET') database.publish();
  });
  app.use(answerAsTold(state));

  serveWebPages(app, state);
  serveTelemetry(app, state);
  serveIdentity(app, state);
  serveFileStore(app, state);
  serveSteering(app, state);

  /** The token names the caller and the organisation; the access level is that of the moment. */
  const callerOf = ({req}: Context): Caller => {
    const token = readIdToken(state.demo, req.header('authorization'));
    if (!token) throw new Refusal(401, 'The token is missing or has expired');
    const {organisationId = '', accessLevel = ''} = placeOf(state.demo, token.orgId, token.userId) ?? {};
    return {userId: token.userId, organisationId, accessLevel};
  };
  const nobody = () => ({userId: '', organisationId: '', accessLevel: ''});

  const serveResource = (resource: Resource, caller: (context: Context) => Caller) => {
    // A key holds method and path with one space between them, such as 'GET /weeks/:id'.
    for (const [pattern, answer] of Object.entries(resource)) {
      const [method = '', path = ''] = pattern.split(' ');
      app.on(method, path, async context => {
        const {req} = context;
        // The caller is worked out first, so a bad token ends in a 401 before the body is read. A
        // missing or malformed body counts as an empty object.
        const result = await answer({
          ...caller(context),
          state,
          demo: state.demo,
          parameters: req.param() as Record<string, string>,
          query: req.query(),
          body: await req.json<never>().catch(() => ({}) as never),
          origin: new URL(req.url).origin,
          language: req.header('accept-language') ?? '',
        });
        return context.json(result === undefined ? {} : result);
      });
    }
  };
  serveResource(publicResources, nobody);
  serveResource(resources, callerOf);

  app.notFound(({req, json}) => json({statusCode: 404, message: `No ${req.method} ${req.path}`}, 404));
  // An error that is not a Refusal becomes a 500 with its own message. Only status 500 is logged.
  app.onError((error, {json}) => {
    const {statusCode, errorDetail, data} = error instanceof Refusal ? error : new Refusal(500, error.message);
    if (statusCode === 500) console.error(error);
    return json({statusCode, message: error.message, errorDetail, data}, statusCode);
  });
  return app;
};

interface ServiceOptions {
  /** 0 takes any free port. */
  port?: number;
  now?: Date;
  /** Adds to the demo data. A reset takes it away. */
  fill?: (demo: Demo) => void;
}

/** Starts the local service, which stands in for all hosted ones. */
export const startService = async ({port = 8090, now, fill}: ServiceOptions = {}) => {
  const state = createState(now);
  fill?.(state.demo);
  const database = createDatabase(state);
  const server = serve({fetch: createApp(state, database).fetch, port}) as Server;
  server.on('upgrade', database.upgrade);
  // Rejects if the port cannot be taken, instead of leaving the caller waiting.
  await new Promise((resolve, reject) => server.once('listening', resolve).once('error', reject));
  return {
    port: (server.address() as AddressInfo).port,
    // The database ends the WebSockets, as closeAllConnections() leaves upgraded sockets alone and
    // server.close() calls back only when no connection is left.
    stop: async () => {
      database.stop();
      server.closeAllConnections();
      await new Promise(resolve => server.close(resolve));
    },
  };
};
