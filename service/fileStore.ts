import type {Hono} from 'hono';
import {randomUUID} from 'node:crypto';
import type {State} from './state';

/** The two parts of an upload: what the file is called and is, and the file. */
const readParts = (body: Buffer, contentType: string) => {
  const boundary = /boundary="?([^";]+)/.exec(contentType)?.[1] ?? '';
  const separator = Buffer.from(`--${boundary}`);
  const contents: {head: string; content: Buffer}[] = [];
  for (let start = body.indexOf(separator); start !== -1;) {
    const end = body.indexOf(separator, start + separator.length);
    if (end === -1) break;
    const part = body.subarray(start + separator.length + 2, end - 2);
    const gap = part.indexOf('\r\n\r\n');
    contents.push({head: part.subarray(0, gap).toString(), content: part.subarray(gap + 4)});
    start = end;
  }
  return contents;
};

/** The hosted file store, as its client asks it. */
export const serveFileStore = (app: Hono, {files}: State) => {
  const metadata = (bucket: string, name: string) => {
    const file = files.get(name);
    return file && {name, bucket, contentType: file.contentType, size: file.content.length, downloadTokens: file.token};
  };

  app.post('/v0/b/:bucket/o', async context => {
    const name = context.req.query('name') ?? '';
    const [, file] = readParts(Buffer.from(await context.req.arrayBuffer()), context.req.header('content-type') ?? '');
    if (!name || !file) return context.json({error: {code: 400, message: 'Not an upload'}}, 400);
    const contentType = /content-type: *(.*)/i.exec(file.head)?.[1] ?? 'application/octet-stream';
    files.set(name, {content: file.content, contentType, token: randomUUID()});
    return context.json(metadata(context.req.param('bucket'), name));
  });

  app.get('/v0/b/:bucket/o/:name', context => {
    const {bucket, name} = context.req.param();
    const file = files.get(name);
    if (!file) return context.json({error: {code: 404, message: 'Not found'}}, 404);
    if (context.req.query('alt') !== 'media') return context.json(metadata(bucket, name));
    // a link opens with its token, the client with its user's
    if (!context.req.header('authorization') && context.req.query('token') !== file.token)
      return context.json({error: {code: 403, message: 'Forbidden'}}, 403);
    return context.body(new Uint8Array(file.content), 200, {'Content-Type': file.contentType});
  });

  app.delete('/v0/b/:bucket/o/:name', context =>
    files.delete(context.req.param('name')) ? context.body(null, 204) : context.json({error: {code: 404}}, 404),
  );
};
