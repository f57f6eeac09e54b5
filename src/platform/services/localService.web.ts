/** The local service has the page's host, and a port nine higher. So one build works on any pair of ports. */
const page = globalThis.location;
export const localServiceUrl = `${page.protocol}//${page.hostname}:${Number(page.port) + 9}`;
