/*
 * Takes in what the app reports and serves simple pages. Events and crash reports are appended to
 * lists in `state.sent` in the order of arrival, while the bodies of crash sessions are not read.
 * The pages keep no state.
 */
import type {Hono} from 'hono';
import type {State} from './state';

/** Where analytics events and crash reports arrive. */
export const serveIntake = (app: Hono, state: State) => {
  app.get('/analytics/projects/*', context => context.json({integrations: {'Segment.io': {}}}));
  app.post('/analytics/b', async context => {
    const {batch} = await context.req.json<{batch: unknown[]}>();
    // Spreads the batch, so three events become three entries and not one list.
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

/** The pages of the web site that the app shows. */
const webPages: Record<string, string | undefined> = {
  'privacy-policy': 'Privacy Policy',
  'terms-of-services': 'Terms of Services',
  'gift-card': 'Your gift card',
};

/** The web pages that the app opens or asks. */
export const servePages = (app: Hono) => {
  app.get('/ping', context => context.text('pong'));
  app.get('/cdn-cgi/trace', context => context.text('fl=1\nloc=SG\ntls=TLSv1.3\n'));
  app.get('/help/:article?', context => context.html('<title>Help</title><h1>Help centre</h1>'));
  app.get('/web/:page?', context => {
    // Both `/web` and a page that isn't listed get the general heading.
    const heading = webPages[context.req.param('page') ?? ''] ?? 'Web application';
    return context.html(`<title>Rostiva</title><h1 style="font:20px sans-serif;margin:24px">${heading}</h1>`);
  });
  // A browser doesn't send the part after `#`, so the page's own script has to show it;
  // `textContent` keeps it from being read as markup.
  app.get('/support', context =>
    context.html(
      '<title>Support</title><h1>Support chat</h1><pre></pre><script>document.querySelector("pre").textContent=decodeURIComponent(location.hash.slice(1))</script>',
    ),
  );
};
