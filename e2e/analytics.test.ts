import assert from 'node:assert/strict';
import { after, afterEach, before, test } from 'node:test';
import { waitUntil } from '../src/testing/waitUntil';
import { follow, SIGN_IN } from './e2eBridge';
import { type Harness, startHarness } from './harness';

const SERVICES = ['amplitude', 'mixpanel'];
/** Mixpanel uploads every ten seconds. */
const UPLOAD_TIMEOUT = 30_000;

let harness: Harness;

before(async () => {
  harness = await startHarness();
});
afterEach(() => harness.reset());
after(() => harness.close());

// Not an end-to-end build: those track nothing.
test('a sign-in and a playback reach Mixpanel and Amplitude, without secrets', async () => {
  const { analytics, requests } = harness.service;
  const page = await harness.open({ path: `/${SIGN_IN}`, preset: 'analytics' });
  await page.getByText('Continue watching').waitFor();
  await follow(page, 'video/900001');
  const find = (service: string, name: string) =>
    analytics.find(event => event.service === service && event.name === name);
  await waitUntil(() => SERVICES.every(service => find(service, 'video.start')), UPLOAD_TIMEOUT);

  const token = requests.find('/liveramp-ats/envelope').at(-1)?.authorization ?? '';
  const { sub } = JSON.parse(Buffer.from(token.split('.')[1] ?? '', 'base64url').toString());
  for (const service of SERVICES) {
    assert.equal(find(service, 'login.success')?.userId, sub, service);
    assert.equal(find(service, 'video.start')?.userId, sub, service);
  }
  assert.doesNotMatch(JSON.stringify(analytics), /first-bell|eyJ[\w-]+\.eyJ/);
});
