import { readFile } from 'node:fs/promises';
import { createServer, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import { extname, join, normalize } from 'node:path';

const folder = join(__dirname, '..', 'dist', 'web');

const types: Record<string, string> = {
  '.css': 'text/css',
  '.html': 'text/html; charset=utf-8',
  '.ico': 'image/x-icon',
  '.js': 'text/javascript',
  '.json': 'application/json',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.ttf': 'font/ttf',
};

async function read(path: string): Promise<Buffer | undefined> {
  if (!extname(path)) return undefined;
  try {
    return await readFile(join(folder, normalize(path)));
  } catch {
    return undefined;
  }
}

/**
 * Serves the web build as a single-page app: every route returns index.html. `script` runs in the
 * page before the app.
 */
export async function servePage(
  settings: () => Record<string, unknown>,
  script = '',
): Promise<{ origin: string; server: Server }> {
  const server = createServer(async (request, response) => {
    const path = decodeURI(new URL(request.url ?? '/', 'http://page').pathname);
    const file = await read(path);
    if (file) {
      response.writeHead(200, {
        'content-type': types[extname(path)] ?? 'application/octet-stream',
        'cache-control': 'max-age=3600',
      });
      response.end(file);
      return;
    }
    // A missing chunk must fail to load, not run the page as a script.
    if (path.startsWith('/_expo/')) {
      response.writeHead(404).end();
      return;
    }
    const page = await readFile(join(folder, 'index.html'), 'utf8');
    const own = JSON.stringify(settings()).replaceAll('<', '\\u003c');
    response.writeHead(200, { 'content-type': types['.html'], 'cache-control': 'no-store' });
    response.end(
      page.replace(
        '<head>',
        () =>
          `<head><script>${script}</script><script type="application/json" id="app-settings">${own}</script>`,
      ),
    );
  });
  await new Promise<void>(resolve => server.listen(0, '127.0.0.1', resolve));
  const { port } = server.address() as AddressInfo;
  return { origin: `http://127.0.0.1:${port}`, server };
}
