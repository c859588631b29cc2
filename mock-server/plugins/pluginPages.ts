/** Sample pages as a client would write them. They show both forms of the message bridge. */

import { html, raw } from 'hono/html';
import type { Language } from '../labels/languages';
import { translate } from '../labels/translate';

const STYLE = `
  body { margin: 0; padding: 20px; color: #fff; font: 14px/1.4 system-ui, sans-serif }
  body.bare { padding: 0 }
  [hidden] { display: none !important }
  main { max-width: 600px; margin: auto; padding: 16px; border-radius: 12px; background: #1f2026 }
  .bare main { max-width: 220px; margin: 0; padding: 10px; background: #1f2026e6; font-size: 12px }
  .bare button { min-height: 32px; padding: 0 8px }
  h1 { margin: 0 0 8px; font-size: 1.25em }
  p, pre { margin: 8px 0; color: #bdbdbd; white-space: pre-wrap; overflow-wrap: anywhere }
  nav { display: flex; flex-wrap: wrap; gap: 6px }
  button { flex: 1; min-height: 40px; padding: 0 12px; border: 0; border-radius: 8px;
    background: #3a3d47; color: inherit; font: inherit }
  a { color: #8ab4ff }`;

/** On phones the web view takes the messages; in a browser, the parent window. */
const BRIDGE = `
  const send = text => window.ReactNativeWebView
    ? window.ReactNativeWebView.postMessage(text)
    : parent.postMessage(text, '*');
  const request = method => send(JSON.stringify({ method }));
  const listen = handle => addEventListener('message', ({ data, source }) => {
    if (source === parent || source === window) handle(data);
  });
  const show = (id, text) => { document.getElementById(id).textContent = text; };
  const hideFor = seconds => {
    const main = document.querySelector('main');
    main.hidden = true;
    request('HIDE');
    setTimeout(() => { main.hidden = false; request('SHOW'); }, seconds * 1000);
  };`;

const renderPage = (
  title: string,
  body: unknown,
  script = '',
  className = '',
) => html`<!doctype html>
<html lang="en">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>${title}</title>
<style>${raw(STYLE)}</style>
<body class="${className}">
<main><h1 dir="auto">${title}</h1>${body}</main>
<script>${raw(BRIDGE + script)}</script>
</html>`;

export const renderPredictor = (language: Language) =>
  renderPage(
    translate(language, 'pluginPredictor'),
    html`<nav>
      <button onclick="request('PLAY_CURRENT_VIDEO')">Play</button>
      <button onclick="request('PAUSE_CURRENT_VIDEO')">Pause</button>
      <button onclick="hideFor(3)">Hide</button>
      <button onclick="send('{nonsense'); send('null'); request('STOP')">Nonsense</button>
    </nav>
    <p>Language: <span id="language">${language}</span></p>
    <p>Last response: <span id="response">none</span></p>
    <a href="https://www.vantor.example/rules" target="_blank">Outside link</a>`,
    `listen(data => show('response', data));`,
  );

export const renderBadge = (language: Language) =>
  renderPage(
    translate(language, 'pluginPredictor'),
    html`<nav>
      <button onclick="request('PLAY_CURRENT_VIDEO')">Play</button>
      <button onclick="request('PAUSE_CURRENT_VIDEO')">Pause</button>
      <button onclick="hideFor(120)">Hide</button>
    </nav>`,
    // Leaves the video alone after a moment.
    'setTimeout(() => hideFor(120), 8000);',
    'bare',
  );

export const renderPrizes = (language: Language, nickname?: string) =>
  renderPage(
    nickname
      ? translate(language, { key: 'prizesGreeting', values: { nickname } })
      : translate(language, 'pluginPrizes'),
    html`<p dir="auto">${translate(language, 'prizesText')}</p>`,
  );

export const renderRules = (language: Language) =>
  renderPage(
    translate(language, 'pluginRules'),
    html`<p dir="auto">${translate(language, 'prizesText')}</p>`,
  );

export const renderBetting = () =>
  renderPage(
    'Betting',
    html`<pre id="init"></pre>
    <p>Scale: <span id="scale">1</span></p>
    <nav><button onclick="document.querySelector('main').hidden = true; send('WidgetDetached')">Detach</button></nav>`,
    `window.init = record => {
      show('init', JSON.stringify(record, null, 1));
      ['InitSuccess', 'AccessToken:bet-1', 'WidgetAttached'].forEach(send);
      // The offer ends: until then, the player leaves taps to the widget.
      setTimeout(() => document.querySelector('button').click(), 20000);
    };
    window.changeScale = scale => {
      show('scale', scale);
      Object.assign(document.querySelector('main').style, { zoom: scale, margin: 0, width: '300px' });
    };
    listen(data => {
      const { call, value } = JSON.parse(data);
      if (call === 'init' || call === 'changeScale') window[call](value);
    });`,
  );
