/*
 * Collects what the app reports about itself in state.sent, where GET /demo/sent shows it and a
 * reset empties it. Events arrive in batches and are appended one by one, so the lists stay flat
 * and in order of arrival.
 */
import type {Hono} from 'hono';
import type {State} from './state';

/** Takes the analytics events and crash reports of the app. */
export const serveTelemetry = (app: Hono, state: State) => {
  app.get('/analytics/projects/*', context => context.json({integrations: {'Segment.io': {}}}));
  app.post('/analytics/b', async context => {
    const {batch} = await context.req.json<{batch: unknown[]}>();
    state.sent.events.push(...batch);
    return context.json({success: true});
  });

  app.post('/crash-reports', async context => {
    const {events} = await context.req.json<{events: unknown[]}>();
    state.sent.crashReports.push(...events);
    return context.json({}, 202);
  });
  app.post('/crash-sessions', context => context.json({}, 202));
};
