/*
 * Starts the local service on `SERVICE_PORT`, or 8090, and exits with 1 on failure.
 */
import {startService} from './app';

const port = Number(process.env.SERVICE_PORT ?? 8090);

startService({port}).catch((error: NodeJS.ErrnoException) => {
  console.error(error.code === 'EADDRINUSE' ? `Port ${port} is taken: the local service can't start.` : error);
  process.exit(1);
});
