import {startService} from './app';

/** Starts a service, and sends calls to it as one of its people, each with a new token. */
export const startTestService = async (now?: string) => {
  const service = await startService({port: 0, ...(now && {now: new Date(now)})});
  const address = `http://localhost:${service.port}`;

  const send = async (method: string, path: string, body?: unknown, token?: string) => {
    const reply = await fetch(address + path, {
      method,
      headers: {'Content-Type': 'application/json', ...(token && {Authorization: `Bearer ${token}`})},
      body: body === undefined ? undefined : JSON.stringify(body),
    });
    // eslint-disable-next-line @typescript-eslint/no-explicit-any -- a test says itself what it expects
    return {status: reply.status, body: (await reply.json()) as any};
  };

  const tokenOf = async (uid: string) => {
    const body = new URLSearchParams({refresh_token: uid});
    const reply = await fetch(`${address}/securetoken.googleapis.com/v1/token`, {method: 'POST', body});
    return ((await reply.json()) as {access_token: string}).access_token;
  };

  return {
    ...service,
    address,
    send,
    tokenOf,
    as: (uid: string) => async (method: string, path: string, body?: unknown) =>
      send(method, path, body, await tokenOf(uid)),
  };
};
export type TestService = Awaited<ReturnType<typeof startTestService>>;
