import { createServer, request } from 'node:http';
import { connect } from 'node:net';

const page = `<!doctype html>
<html lang="en">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>Vantor</title>
<style>
  html, body { margin: 0; height: 100%; }
  body { display: grid; place-items: center; overflow: hidden; color: #fff; font: 500 14px system-ui, sans-serif;
    background: radial-gradient(circle at 50% 20%, #23262f, #0b0c10 70%) #0b0c10; }
  iframe { display: block; border: 0; width: 100%; height: 100%; background: #000; }
  .device { width: 100%; height: 100%; }
  fieldset { display: none; }
  @media (min-width: 600px) and (min-height: 600px) {
    .device { width: 390px; height: min(844px, 100vh - 48px); padding: 12px; border-radius: 44px;
      background: #000; box-shadow: 0 0 0 2px #3a3d47, 0 30px 80px rgb(0 0 0 / .6); }
    .device iframe { border-radius: 32px; }
  }
  @media (min-width: 900px) and (min-height: 600px) {
    fieldset { display: flex; position: fixed; top: 16px; right: 16px; margin: 0; padding: 4px; border: 0;
      border-radius: 12px; background: #1b1d24; box-shadow: 0 0 0 1px #3a3d47; }
    label { padding: 8px 16px; border-radius: 8px; color: #b4b8c5; cursor: pointer; }
    label:hover { color: #fff; }
    label:has(:checked) { background: #3a3d47; color: #fff; }
    label:has(:focus-visible) { outline: 2px solid #fff; outline-offset: 2px; }
    input { position: absolute; opacity: 0; }
    body:has([value=tablet]:checked) .device { position: absolute; top: 72px; left: 50%; width: 1180px; height: 820px;
      border-radius: 32px; transform: translateX(-50%) scale(var(--fit)); transform-origin: top; }
    body:has([value=tablet]:checked) iframe { border-radius: 20px; }
  }
</style>
</head>
<body>
<fieldset aria-label="Layout">
  <label><input type="radio" name="device" value="phone" checked>Phone</label>
  <label><input type="radio" name="device" value="tablet">Tablet</label>
</fieldset>
<div class="device"><iframe title="Vantor" allow="fullscreen; autoplay; clipboard-write"></iframe></div>
<script>
  const frame = document.querySelector('iframe');
  const tablet = document.querySelector('[value=tablet]');
  const fit = () => {
    const scale = Math.min(1, (innerWidth - 48) / 1204, (innerHeight - 96) / 844);
    document.body.style.setProperty('--fit', scale);
  };
  tablet.checked = sessionStorage.getItem('device') === 'tablet';
  addEventListener('resize', fit);
  fit();
  // The app chooses its layout when it loads.
  addEventListener('change', ({ target }) => {
    sessionStorage.setItem('device', target.value);
    frame.contentWindow.location.reload();
  });
  frame.src = location.pathname + location.search + location.hash;
</script>
</body>
</html>`;

/**
 * Serves the app in an iframe of a phone's or a tablet's size. The outer page and the app share one URL; the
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
