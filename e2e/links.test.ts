import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';
import type { Page } from 'playwright-core';
import { follow, OPEN_DOOR, SIGN_IN, waitForScreen } from './testDoor';
import { openStage, type Stage } from './viewer';

let stage: Stage;

before(async () => {
  stage = await openStage();
});
after(async () => {
  assert.deepEqual(stage.complaints, []);
  await stage.close();
});

const open = (path: string): Promise<Page> => stage.open({ path, settings: OPEN_DOOR });

test('an address opens what it names, and an unknown word the tabs', async () => {
  const [video, section, unknown] = await Promise.all([
    open('/video/900001'),
    open('/section/browse'),
    open('/nowhere/1?x=2'),
  ]);
  await video.getByText('A fight that people still talk about').first().waitFor();
  await waitForScreen(section, 'browse');
  await waitForScreen(unknown, 'home');
});

test('what needs an account waits for the sign-in and then opens by itself', async () => {
  const page = await open('/favourites');
  await page.getByText('have permission', { exact: false }).first().waitFor();
  await follow(page, SIGN_IN);
  await waitForScreen(page, 'favourites');
  assert.doesNotMatch(page.url(), /secret/, 'a used link leaves no secret in the address bar');
});
