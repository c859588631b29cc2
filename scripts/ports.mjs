import { createServer } from 'node:net';

function canListen(address) {
  return new Promise(resolve => {
    const probe = createServer();
    probe.once('error', () => resolve(false));
    probe.listen(address, () => probe.close(() => resolve(true)));
  });
}

/** On a Mac, a port can be free on one address and taken on all, which Expo doesn't accept. */
const isFree = async port =>
  (await canListen({ port, host: '127.0.0.1' })) && (await canListen({ port }));

/** Returns the wanted port, or the next free one. */
export async function takePort(wanted) {
  for (let port = wanted; port < wanted + 100; port += 1) if (await isFree(port)) return port;
  throw new Error(`No port from ${wanted} to ${wanted + 99} is free.`);
}
