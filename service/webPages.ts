/*
 * Serves the pages that the app opens in a browser, as plain HTML from the same service. The
 * sign-up form posts to a handler that writes a whole new business into the demo: organisation,
 * first outlet, role and owner. The page of join requests changes nothing itself; its buttons call
 * the service's own routes. Pages are built anew from the state on each request. Hono tries routes
 * in the order in which they are added, and the general page route relies on that.
 */
import type {Hono} from 'hono';
import {html} from 'hono/html';
import {randomUUID} from 'node:crypto';
import {newBusiness, newRole, newSection} from './demo/organisations';
import {addPerson, employ, findByPhone, normalPhone, renewClaims} from './demo/staff';
import {where} from './demo/table';
import type {State} from './state';
import {createIdToken} from './tokens';

// The web pages that the app opens. Two of them work: a business signs up there, and managers let people in.

type Html = ReturnType<typeof html>;
/**
 * The html tag escapes plain strings, such as names that people typed, and inserts the results of
 * other html templates as they are.
 */
const page = (title: string, content: Html) =>
  html`<!doctype html>
    <meta name="viewport" content="width=device-width" />
    <title>${title}</title>
    <style>
      body {
        max-width: 360px;
        margin: 24px;
        font: 16px sans-serif;
      }
      h1 {
        font-size: 20px;
      }
      input,
      button {
        display: block;
        box-sizing: border-box;
        width: 100%;
        min-height: 44px;
        margin: 4px 0 12px;
        font: inherit;
      }
    </style>
    <h1>${title}</h1>
    ${content}`;

/**
 * The keys serve as names of the inputs and as the type of the posted form, so a field added here
 * appears in both.
 */
const fields = {
  phoneNumber: 'Your phone number',
  firstName: 'First name',
  lastName: 'Last name',
  business: 'Name of the business',
  outlet: 'First outlet',
};
type SignUp = Record<keyof typeof fields, string>;

/** Adds the new business. The person who signs it up owns it, and works there from now on. */
const signUpBusiness = ({demo}: State, {phoneNumber, firstName, lastName, business, outlet}: SignUp) => {
  const id = randomUUID();
  // A known phone number keeps its person and their other places; only the names are overwritten
  // below.
  const person =
    findByPhone(demo, phoneNumber) ?? addPerson(demo, {uid: randomUUID(), phoneNumber: normalPhone(phoneNumber)});
  const {profile} = person;
  Object.assign(profile, {firstName, lastName});
  // Both ids grow from that of the organisation, so they cannot clash with those of another
  // business.
  const [outletId, roleId] = [`${id}-outlet`, `${id}-staff`];
  demo.organisations.set(id, newBusiness(id, business, '', profile.uid));
  // The short name is made of the first three letters: Orchard gives ORC, and a shorter name is
  // used whole.
  demo.sections.set(outletId, newSection(outletId, id, outlet, outlet.slice(0, 3).toUpperCase(), 'SCHEDULE'));
  demo.roles.set(roleId, newRole(id, 'Staff', roleId));
  employ(demo, id, profile.uid, {accessLevel: 'owner', sectionIds: [outletId], roleIds: [roleId]});
  // The new business becomes the person's current organisation. createIdToken takes the
  // organisation and access level from there, so their next token names this business.
  Object.assign(person, {organisationId: id, stages: {}});
  renewClaims(person);
};

/** Pages that hold nothing but a heading. */
const headings: Record<string, string | undefined> = {
  'privacy-policy': 'Privacy Policy',
  'terms-of-services': 'Terms of Services',
  'gift-card': 'Your gift card',
};

export const serveWebPages = (app: Hono, state: State) => {
  app.get('/web', context =>
    context.html(
      page(
        'Web application',
        html`<p><a href="/web/signup">Set up a new business</a></p>
          <p><a href="/web/join-requests">Requests to join</a></p>`,
      ),
    ),
  );

  // Three addresses show the same form, which posts to only one of them.
  app.get('/web/:form{signup|sign-up|new-organisation}', context =>
    context.html(
      page(
        'Set up a new business',
        html`<form method="post" action="/web/signup">
          ${Object.entries(fields).map(
            ([name, label]) => html`<label>${label}<input name="${name}" required /></label>`,
          )}
          <button>Sign up</button>
        </form>`,
      ),
    ),
  );
  app.post('/web/signup', async context => {
    const signUp = (await context.req.parseBody()) as SignUp;
    signUpBusiness(state, signUp);
    return context.html(
      page(
        `${signUp.business} is ready`,
        html`<p>Go on in the app. Your phone number signs you in: ${signUp.phoneNumber}</p>`,
      ),
    );
  });

  /** Each button calls the service with the token of the organisation's owner. */
  app.get('/web/join-requests', context => {
    const {demo} = state;
    const requests = where(demo.joinRequests, {status: 'PENDING'}).map(({id, userId, organisationId}) => {
      // The first owner found stands for the organisation. Their token expires after LIFETIME
      // seconds, and loading the page again makes a new one.
      const [owner] = where(demo.orgUsers, {organisationId, accessLevel: 'owner'});
      const {firstName, lastName, phoneNumber} = demo.people.get(userId)?.profile ?? {};
      // The decision is the last part of the path as well as the choice of label, so it must match
      // the route's own word.
      const decide = (decision: string) =>
        html`<button
          data-path="/join-org-requests/${id}/${decision}"
          data-token="${createIdToken(owner?.userId ?? '', demo)}"
        >
          ${decision === 'approve' ? 'Approve' : 'Reject'}
        </button>`;
      return html`<p>
          ${firstName} ${lastName}, ${phoneNumber}, asks to join ${demo.organisations.get(organisationId)?.profile.name}
        </p>
        ${decide('approve')} ${decide('reject')}`;
    });
    // One click handler serves the whole window; a click on anything without a path does nothing.
    // The reload after the call builds the list again, without requests that are no longer
    // pending.
    return context.html(
      page(
        'Requests to join',
        html`${requests.length ? requests : html`<p>Nobody waits.</p>`}
          <script>
            onclick = async ({target: {dataset}}) => {
              if (!dataset.path) return;
              await fetch(dataset.path, {method: 'POST', headers: {Authorization: 'Bearer ' + dataset.token}});
              location.reload();
            };
          </script>`,
      ),
    );
  });

  // Must stay after the other pages under /web, since it matches their addresses too and would
  // answer with a bare heading.
  app.get('/web/:page?', context => {
    // The page gift-card gets its own heading; an unknown name, or none, gets the general one.
    const heading = headings[context.req.param('page') ?? ''] ?? 'Web application';
    return context.html(`<title>Rostiva</title><h1 style="font:20px sans-serif;margin:24px">${heading}</h1>`);
  });
  app.get('/help/:article?', context => context.html('<title>Help</title><h1>Help centre</h1>'));
  // The message comes after the # of the address, which browsers do not send to the server, so a
  // script in the page has to show it. Hi%20there appears as Hi there, set as text and not as
  // markup.
  app.get('/support', context =>
    context.html(
      '<title>Support</title><h1>Support chat</h1><pre></pre><script>document.querySelector("pre").textContent=decodeURIComponent(location.hash.slice(1))</script>',
    ),
  );
  // the app asks these whether it is online, and in which country
  app.get('/ping', context => context.text('pong'));
  app.get('/cdn-cgi/trace', context => context.text('fl=1\nloc=SG\ntls=TLSv1.3\n'));
};
