import type {HttpBindings} from '@hono/node-server';
import {serve} from '@hono/node-server';
import {RESPONSE_ALREADY_SENT} from '@hono/node-server/utils/response';
import {Hono, type Context} from 'hono';
import {cors} from 'hono/cors';
import type {ContentfulStatusCode} from 'hono/utils/http-status';
import type {Server} from 'node:http';
import type {AddressInfo} from 'node:net';
import {serveDatabase} from './database';
import {serveFileStore} from './fileStore';
import {serveIdentity} from './identity';
import {Refusal, type Answer, type Call} from './resource';
import {publicResources, resources} from './resources';
import {createState, type State} from './state';
import {serveSteering} from './steering';
import {readToken, type Claims} from './tokens';

const wait = (milliseconds: number) => new Promise(resolve => setTimeout(resolve, milliseconds));

const claimsOf = (context: Context): Claims => {
  const claims = readToken(context.req.header('authorization')?.replace(/^Bearer /, '') ?? '');
  if (!claims?.user_id || claims.exp * 1000 < Date.now()) throw new Refusal(401, 'The token is missing or has expired');
  return claims;
};

const createApp = (state: State) => {
  const app = new Hono();
  app.use(cors({origin: origin => origin, credentials: true}));

  app.onError((error, context) => {
    const refusal: Partial<Refusal> = error instanceof Refusal ? error : {};
    const {statusCode = 500, errorDetail, data} = refusal;
    if (statusCode === 500) console.error(error);
    return context.json({statusCode, message: error.message, errorDetail, data}, statusCode);
  });

  // an answer that a scene has told comes before everything else
  app.use(async (context, next) => {
    const {method, path} = context.req;
    const told = state.told.find(answer => answer.method === method && answer.path === path);
    if (!told || method === 'OPTIONS') return next();
    if (told.times === undefined || --told.times === 0) state.told = state.told.filter(other => other !== told);
    await wait(told.delay ?? 0);
    if (told.drop === 'after') await next();
    if (told.drop) {
      // an answer that breaks off: a call that got none at all is sent again by the browser itself
      const {outgoing} = context.env as HttpBindings;
      outgoing.writeHead(200, {'Content-Length': 1});
      outgoing.flushHeaders();
      outgoing.socket?.end();
      context.res = RESPONSE_ALREADY_SENT;
      return;
    }
    if (told.status === undefined && told.body === undefined) return next();
    return context.json(told.body ?? {}, (told.status ?? 200) as ContentfulStatusCode);
  });

  app.get('/ping', context => context.text('pong'));
  app.get('/cdn-cgi/trace', context => context.text('fl=1\nloc=SG\ntls=TLSv1.3\n'));
  app.get('/help/:article?', context => context.html('<title>Help</title><h1>Help centre</h1>'));
  app.get('/support', context =>
    context.html(
      '<title>Support</title><h1>Support chat</h1><pre></pre><script>document.querySelector("pre").textContent=decodeURIComponent(location.hash.slice(1))</script>',
    ),
  );
  app.get('/web/:page?', context => context.html('<title>Rostiva</title><h1>Web application</h1>'));
  app.post('/crash-reports', async context => {
    const {events} = await context.req.json<{events: unknown[]}>();
    state.sent.crashReports.push(...events);
    return context.json({}, 202);
  });
  app.post('/crash-sessions', context => context.json({}, 202));
  app.get('/analytics/projects/*', context => context.json({integrations: {'Segment.io': {}}}));
  app.post('/analytics/b', async context => {
    const {batch} = await context.req.json<{batch: unknown[]}>();
    state.sent.events.push(...batch);
    return context.json({success: true});
  });

  serveIdentity(app, state);
  serveFileStore(app, state);
  serveSteering(app, state);

  const route = (pattern: string, answer: Answer, callerOf: (context: Context) => Partial<Claims>) => {
    const [method = '', path = ''] = pattern.split(' ');
    app.on(method, path, async context => {
      const {user_id: userId = '', orgId: organisationId = '', accessLevel = ''} = callerOf(context);
      const call = {
        state,
        demo: state.demo,
        userId,
        organisationId,
        accessLevel,
        parameters: context.req.param() as Record<string, string>,
        query: context.req.query(),
        body: await context.req.json<Call['body']>().catch(() => ({}) as Call['body']),
      };
      return context.json((await answer(call)) ?? {});
    });
  };
  Object.entries(publicResources).forEach(([pattern, answer]) => route(pattern, answer, () => ({})));
  Object.entries(resources).forEach(([pattern, answer]) => route(pattern, answer, claimsOf));
  app.notFound(context =>
    context.json({statusCode: 404, message: `No ${context.req.method} ${context.req.path}`}, 404),
  );
  return app;
};

/** The local service that stands in for all hosted ones. Port 0 takes any. */
export const startService = async ({port = 8090, now}: {port?: number; now?: Date} = {}) => {
  const state = createState(now);
  const app = createApp(state);
  const server = serve({fetch: app.fetch, port}) as Server;
  const database = serveDatabase(server);
  state.tell = database.write;
  state.fillDatabase();
  await new Promise((resolve, reject) => server.once('listening', resolve).once('error', reject));
  return {
    port: (server.address() as AddressInfo).port,
    stop: async () => {
      database.stop();
      server.closeAllConnections();
      await new Promise(resolve => server.close(resolve));
    },
  };
};
