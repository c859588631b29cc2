import { links } from './index';

it('hears a link behind the "#" of the page, and takes it out of the address', async () => {
  const heard = jest.fn();
  const subscription = links.addListener(heard);
  const follow = async (hash: string) => {
    location.hash = hash;
    await new Promise(resolve => setTimeout(resolve, 10));
  };
  await follow('#/login?pin=1');
  expect(heard).toHaveBeenCalledWith(`${location.origin}/login?pin=1`);
  links.forgetQuery();
  expect(location.href).toBe(`${location.origin}/`);
  // The same link can be followed again.
  await follow('#/login?pin=1');
  expect(heard).toHaveBeenCalledTimes(2);
  subscription.remove();
});

it('lets only addresses out of the page that a browser opens safely', async () => {
  const open = jest.spyOn(window, 'open').mockReturnValue(null);
  await links.open('https://example.com/a');
  expect(open).toHaveBeenCalledWith('https://example.com/a', '_blank', 'noopener,noreferrer');
  for (const url of ['javascript:alert(1)', 'vantor://home', 'nonsense']) {
    await expect(links.open(url)).rejects.toThrow();
    expect(await links.canOpen(url)).toBe(false);
  }
});

it('takes the address that only opens the page for no link', async () => {
  expect(await links.getInitialUrl()).toBeNull();
});
