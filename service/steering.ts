/*
 * Lets a test scene control the service from outside: reset it, order false or failing answers,
 * change a user and read what was sent. Orders wait in state.told until answerAsTold, which runs
 * around the real handlers, meets a call with the same method and path. A reset replaces the
 * contents of the one shared state object, so handlers must read demo from it on each call and not
 * keep it.
 */
import type {HttpBindings} from '@hono/node-server';
import {RESPONSE_ALREADY_SENT} from '@hono/node-server/utils/response';
import type {Context, Hono, MiddlewareHandler} from 'hono';
import type {ContentfulStatusCode} from 'hono/utils/http-status';
import {accounts} from './demo/people';
import {employ, placeOf, renewClaims, type OrgUser} from './demo/staff';
import {ONE_TIME_CODE, type State, type ToldAnswer} from './state';

const wait = (milliseconds: number) => new Promise(resolve => setTimeout(resolve, milliseconds));

/** Breaks the line in mid-answer. Had nothing been answered yet, a browser would send the call again by itself. */
const loseAnswer = (context: Context) => {
  const {outgoing} = context.env as HttpBindings;
  // One byte is announced and never sent, so the client sees a broken answer and not an empty one.
  outgoing.writeHead(200, {'Content-Length': 1});
  outgoing.flushHeaders();
  outgoing.socket?.end();
  return RESPONSE_ALREADY_SENT;
};

/** Gives the answer that a scene has asked for, if there is one, in place of the real one. */
export const answerAsTold =
  (state: State): MiddlewareHandler =>
  async (context, next) => {
    const {method, path} = context.req;
    // The path must match exactly, without the query. The oldest order comes first, so several for
    // one call are used up in turn.
    const told = state.told.find(answer => answer.method === method && answer.path === path);
    if (!told) return next();
    // With times at 3, the count falls to 2, 1 and 0, and the order goes after the third call.
    // Counting before the wait keeps a parallel call from using the same turn.
    told.times = (told.times ?? 1) - 1;
    if (told.times < 1) state.told = state.told.filter(other => other !== told);

    if (told.delay) await wait(told.delay);
    if (told.drop === 'before') return loseAnswer(context);
    // An order with neither status nor body lets the real handler answer, so it can merely delay a
    // call or lose its answer.
    if (told.status === undefined && told.body === undefined) await next();
    else context.res = context.json(told.body ?? {}, (told.status ?? 200) as ContentfulStatusCode);
    if (told.drop) context.res = loseAnswer(context);
  };

/** The calls by which scenes steer the service. */
export const serveSteering = (app: Hono, state: State) => {
  app.post('/demo/reset', async context => {
    // A missing or unreadable body means a reset to the present time.
    const {now} = await context.req.json<{now?: string}>().catch(() => ({now: undefined}));
    state.reset(now ? new Date(now) : undefined);
    return context.json({});
  });

  app.post('/demo/answer', async context => {
    state.told.push(await context.req.json<ToldAnswer>());
    return context.json({});
  });

  app.patch('/demo/users/:uid', async context => {
    const {demo} = state;
    const userId = context.req.param('uid');
    const person = demo.people.get(userId);
    if (!person) return context.json({message: 'Nobody has this id'}, 404);
    const {orgId, accessLevel} = await context.req.json<{orgId?: string; accessLevel?: OrgUser['accessLevel']}>();
    // An empty orgId takes the person out of their organisation; leaving it out changes nothing.
    if (orgId !== undefined) person.organisationId = orgId || null;
    if (orgId && !placeOf(demo, orgId, userId)) employ(demo, orgId, userId, {sectionIds: [], roleIds: []});
    // Looked up only now, so that a place just made by employ also gets the access level.
    const place = placeOf(demo, person.organisationId, userId);
    if (place && accessLevel) place.accessLevel = accessLevel;
    renewClaims(person);
    return context.json({});
  });

  app.get('/demo/sent', context => context.json(state.sent));
  app.get('/demo/people', context =>
    context.json({code: ONE_TIME_CODE, people: accounts.map(({phoneNumber, who}) => ({phoneNumber, who}))}),
  );
};
