import { createServer } from 'node:net';

function isFree(port) {
  return new Promise(resolve => {
    const probe = createServer();
    probe.once('error', () => resolve(false));
    probe.listen(port, '127.0.0.1', () => probe.close(() => resolve(true)));
  });
}

/** Returns the requested port, or logs and returns the next free one. */
export async function takePort(wanted, purpose) {
  for (let port = wanted; port < wanted + 100; port += 1) {
    if (await isFree(port)) {
      if (port !== wanted) console.log(`Port ${wanted} is in use, ${purpose} takes ${port}.`);
      return port;
    }
  }
  throw new Error(`No free port for ${purpose} from ${wanted} on.`);
}
