import {randomUUID} from 'node:crypto';
import type {Call, Resource} from '../resource';

/** Signs the address to which the app may send one file. */
export const uploads: Resource = {
  'POST /upload/presigned-url': ({state, origin, body}: Call<{name: string; contentType: string}>) => {
    const token = randomUUID();
    state.files.set(body.name, {content: new Uint8Array(), contentType: body.contentType, token});
    return `${origin}/uploads/${encodeURIComponent(body.name)}?signature=${token}`;
  },
};
