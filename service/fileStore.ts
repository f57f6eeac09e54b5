import type {Context, Hono} from 'hono';
import {randomUUID} from 'node:crypto';
import type {State} from './state';
import {readIdToken} from './tokens';

/** Reads an uploaded file, which is the second part of the request's body. */
const readUpload = (body: Buffer, header = '') => {
  const boundary = `--${/boundary="?([^";]+)/.exec(header)?.[1]}`;
  const part = body.indexOf(boundary, boundary.length);
  const start = body.indexOf('\r\n\r\n', part) + 4;
  const head = body.toString('utf8', part, start);
  return {
    content: new Uint8Array(body.subarray(start, body.lastIndexOf(`\r\n${boundary}--`))),
    contentType: /content-type: *(.*)\r/i.exec(head)?.[1] ?? 'application/octet-stream',
  };
};

/**
 * Whether a photo comes as the phone's library has it. Such a file may say where it was taken, so the app must save each
 * photo anew, as JPEG.
 */
const isUnchangedPhoto = ({content, contentType}: ReturnType<typeof readUpload>) =>
  contentType.startsWith('image/') && !(content[0] === 0xff && content[1] === 0xd8);

/** Whoever has the link can download the file. */
export const downloadLink = (origin: string, bucket: string, name: string, token: string) =>
  `${origin}/v0/b/${bucket}/o/${encodeURIComponent(name)}?alt=media&token=${token}`;

/** Stores a text as a file, and returns the link for its download. */
export const publishFile = (
  {state, origin}: {state: State; origin: string},
  name: string,
  text: string,
  contentType = 'text/csv',
) => {
  const token = randomUUID();
  state.files.set(name, {content: new TextEncoder().encode(text), contentType, token});
  return downloadLink(origin, 'exports', name, token);
};

/** Answers for the hosted file store. */
export const serveFileStore = (app: Hono, state: State) => {
  const refuse = (context: Context, code: 403 | 404) =>
    context.json({error: {code, message: code === 404 ? 'Not found' : 'Permission denied'}}, code);
  const isSignedIn = (context: Context) => !!readIdToken(state.demo, context.req.header('authorization'));

  const describe = (context: Context, name: string) => {
    const file = state.files.get(name);
    if (!file) return refuse(context, 404);
    const {contentType, content, token: downloadTokens} = file;
    return context.json({name, bucket: context.req.param('bucket'), contentType, size: content.length, downloadTokens});
  };

  app.post('/v0/b/:bucket/o', async context => {
    const name = context.req.query('name');
    if (!isSignedIn(context) || !name) return refuse(context, 403);
    const file = readUpload(Buffer.from(await context.req.arrayBuffer()), context.req.header('content-type'));
    if (isUnchangedPhoto(file)) return refuse(context, 403);
    state.files.set(name, {...file, token: randomUUID()});
    return describe(context, name);
  });

  app.get('/v0/b/:bucket/o/:name', context => {
    const name = context.req.param('name');
    const file = state.files.get(name);
    // a link brings the file's token, the client that of its user
    if (!isSignedIn(context) && (!file || context.req.query('token') !== file.token)) return refuse(context, 403);
    if (!file || context.req.query('alt') !== 'media') return describe(context, name);
    return context.body(file.content, 200, {'Content-Type': file.contentType});
  });

  app.delete('/v0/b/:bucket/o/:name', context => {
    if (!isSignedIn(context)) return refuse(context, 403);
    return state.files.delete(context.req.param('name')) ? context.body(null, 204) : refuse(context, 404);
  });

  // the app sends a file to the address that was signed for it; after that everybody can read it there
  app.put('/uploads/:name', async context => {
    const file = state.files.get(context.req.param('name'));
    if (!file || context.req.query('signature') !== file.token) return refuse(context, 403);
    const content = new Uint8Array(await context.req.arrayBuffer());
    if (isUnchangedPhoto({...file, content})) return refuse(context, 403);
    file.content = content;
    return context.body(null);
  });
  app.get('/uploads/:name', context => {
    const file = state.files.get(context.req.param('name'));
    return file ? context.body(file.content, 200, {'Content-Type': file.contentType}) : refuse(context, 404);
  });
};
