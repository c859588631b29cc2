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
