import { dialog } from '#/platform/dialog';
import { links } from '#/platform/links';
import { settle, setupTestNavigation } from '#/testing/setupTestNavigation';
import { Screens } from '../Screens';
import { openLink } from './openLink';

const openOutside = jest.spyOn(links, 'open').mockResolvedValue();
const alert = jest.spyOn(dialog, 'alert').mockReturnValue();
beforeEach(() => jest.clearAllMocks());

it('opens a web page in the app, or externally when requested', async () => {
  const { getFront } = await setupTestNavigation();
  const link = ' https://example.com/a\n';
  await expect(openLink('home', { link, incognito: true })).resolves.toBe(true);
  await settle();
  expect(getFront()).toMatchObject({
    name: Screens.WEB_BROWSER,
    props: { link: 'https://example.com/a', incognito: true, navigationType: 'modal' },
  });
  expect(openOutside).not.toHaveBeenCalled();
  await expect(openLink('home', { link }, true)).resolves.toBe(true);
  expect(openOutside).toHaveBeenCalledWith('https://example.com/a');
});

it.each([
  'javascript:alert(1)',
  ' JavaScript:alert(1)',
  'java\tscript\n:alert(1)',
  '\u0001javascript:alert(1)',
  'data:text/html,<script>alert(1)</script>',
  'vbscript:x',
  'blob:https://example.com/1',
  'FILE:///etc/passwd',
])('rejects unsafe schemes: %j', async link => {
  await expect(openLink('home', { link })).resolves.toBe(false);
  await expect(openLink('home', { link }, true)).resolves.toBe(false);
  expect(openOutside).not.toHaveBeenCalled();
  expect(alert).toHaveBeenCalledTimes(2);
});

it('alerts when a link cannot be opened, and ignores an empty one', async () => {
  await expect(openLink('home', { link: 'mailto:a@example.com' })).resolves.toBe(true);
  openOutside.mockRejectedValueOnce(new Error('no such scheme'));
  await expect(openLink('home', { link: 'club://x' })).resolves.toBe(false);
  expect(alert).toHaveBeenCalledTimes(1);
  await expect(openLink('home', { link: ' ' })).resolves.toBe(false);
  expect(alert).toHaveBeenCalledTimes(1);
});
