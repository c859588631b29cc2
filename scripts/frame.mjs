import { createServer, request } from 'node:http';
import { connect } from 'node:net';

const page = `<!doctype html>
<html lang="en">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>Vantor</title>
<style>
  html, body { margin: 0; height: 100%; background: #0b0c10; }
  body { display: grid; place-items: center; background: radial-gradient(circle at 50% 20%, #23262f, #0b0c10 70%); }
  iframe { border: 0; width: 100%; height: 100%; background: #000; }
  @media (min-width: 600px) and (min-height: 600px) {
    .phone { width: 390px; height: min(844px, calc(100vh - 48px)); border-radius: 44px; padding: 12px;
      background: #000; box-shadow: 0 0 0 2px #3a3d47, 0 30px 80px rgb(0 0 0 / .6); }
    .phone iframe { border-radius: 32px; }
  }
  @media (max-width: 599px), (max-height: 599px) { .phone { width: 100%; height: 100%; } }
</style>
</head>
<body><div class="phone"><iframe title="Vantor" allow="fullscreen; autoplay; clipboard-write; web-share"></iframe></div>
<script>
  const frame = document.querySelector('iframe');
  frame.src = location.pathname + location.search + location.hash;
</script>
</body>
</html>`;

/**
 * Serves the app in a phone-sized iframe. The outer page and the app share one URL; the
 * Sec-Fetch-Dest header decides which one a request gets.
 */
export function serveFrame({ port, appPort }) {
  const server = createServer((incoming, response) => {
    if (incoming.headers['sec-fetch-dest'] === 'document') {
      response.writeHead(200, {
        'content-type': 'text/html; charset=utf-8',
        'cache-control': 'no-store',
      });
      response.end(page);
      return;
    }
    const onward = request(
      {
        host: '127.0.0.1',
        port: appPort,
        method: incoming.method,
        path: incoming.url,
        headers: { ...incoming.headers, host: `localhost:${appPort}` },
      },
      reply => {
        response.writeHead(reply.statusCode ?? 502, reply.headers);
        reply.pipe(response);
      },
    );
    onward.on('error', () => {
      if (!response.headersSent) response.writeHead(502, { 'content-type': 'text/plain' });
      response.end('The application is not up yet: reload in a moment.');
    });
    incoming.pipe(onward);
  });
  server.on('upgrade', (incoming, socket, head) => {
    const onward = connect(appPort, '127.0.0.1', () => {
      const headers = Object.entries({ ...incoming.headers, host: `localhost:${appPort}` });
      onward.write(
        `${incoming.method} ${incoming.url} HTTP/1.1\r\n${headers.map(([name, value]) => `${name}: ${value}`).join('\r\n')}\r\n\r\n`,
      );
      onward.write(head);
      socket.pipe(onward).pipe(socket);
    });
    onward.on('error', () => socket.destroy());
    socket.on('error', () => onward.destroy());
  });
  return new Promise(resolve => server.listen(port, '127.0.0.1', () => resolve(server)));
}
