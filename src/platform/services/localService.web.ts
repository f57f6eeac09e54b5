/** The local service listens beside the page: on its host, nine ports further. So one build serves any pair of ports. */
const page = globalThis.location;
export const localServiceUrl = `${page.protocol}//${page.hostname}:${Number(page.port) + 9}`;
