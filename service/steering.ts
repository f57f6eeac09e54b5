import type {Hono} from 'hono';
import {accounts} from './demo/people';
import {moveTo, ONE_TIME_CODE, type State, type ToldAnswer} from './state';

/** The calls by which scenes steer the service. */
export const serveSteering = (app: Hono, state: State) => {
  app.post('/demo/reset', async context => {
    const {now} = await context.req.json<{now?: string}>().catch(() => ({now: undefined}));
    state.reset(now ? new Date(now) : undefined);
    return context.json({});
  });
  app.post('/demo/answer', async context => {
    state.told.push(await context.req.json<ToldAnswer>());
    return context.json({});
  });
  app.patch('/demo/users/:uid', async context => {
    const uid = context.req.param('uid');
    const {orgId, accessLevel} = await context.req.json<{orgId?: string; accessLevel?: string}>();
    const person = state.demo.people.get(uid);
    if (!person) return context.json({message: 'Nobody has this id'}, 404);
    const membership = person.memberships[orgId ?? state.demo.current.get(uid) ?? ''];
    if (accessLevel && membership) membership.accessLevel = accessLevel;
    moveTo(state, uid, orgId);
    return context.json({});
  });
  app.get('/demo/sent', context => context.json(state.sent));
  app.get('/demo/people', context =>
    context.json({code: ONE_TIME_CODE, people: accounts.map(({phoneNumber, who}) => ({phoneNumber, who}))}),
  );
};
