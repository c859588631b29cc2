import { Linking } from 'react-native';
import { links } from './index';

it('tells all listeners that a page opened a link, but not when the user opens it later', async () => {
  jest.useFakeTimers();
  jest.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
  const listen = jest.spyOn(Linking, 'addEventListener');
  const received = jest.fn();
  links.addListener(received);
  links.addListener(received);
  const arrive = () => {
    for (const [, listener] of listen.mock.calls) listener({ url: 'vantor://directLogin' });
    jest.runAllTimers();
    return received.mock.calls.splice(0).map(([, isFromPage]) => isFromPage);
  };
  await links.open('Vantor://directLogin', { isFromPage: true });
  expect(arrive()).toEqual([true, true]);
  expect(arrive()).toEqual([false, false]);
});
