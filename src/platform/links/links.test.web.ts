import { waitUntil } from '#/testing/waitUntil';
import { links } from './index';

it('returns a link that arrives before there is a listener as the initial one', async () => {
  // The root URL isn't a link.
  expect(await links.getInitialUrl()).toBeNull();
  location.hash = '#/news';
  await waitUntil(() => !location.hash);
  expect(await links.getInitialUrl()).toBe(`${location.origin}/news`);
});

it('emits a link from the URL hash and removes it from the URL', async () => {
  const received = jest.fn();
  const subscription = links.addListener(received);
  const follow = async (hash: string) => {
    const calls = received.mock.calls.length;
    location.hash = hash;
    await waitUntil(() => received.mock.calls.length > calls);
  };
  await follow('#/login?pin=1');
  expect(received).toHaveBeenCalledWith(`${location.origin}/login?pin=1`);
  expect(location.href).toBe(`${location.origin}/`);
  // The same link can be opened again.
  await follow('#/login?pin=1');
  expect(received).toHaveBeenCalledTimes(2);
  subscription.remove();
});

it('opens only URLs with a safe scheme', async () => {
  const open = jest.spyOn(window, 'open').mockReturnValue(null);
  await links.open('https://example.com/a');
  expect(open).toHaveBeenCalledWith('https://example.com/a', '_blank', 'noopener,noreferrer');
  for (const url of ['javascript:alert(1)', 'vantor://home', 'nonsense']) {
    await expect(links.open(url)).rejects.toThrow();
  }
});
