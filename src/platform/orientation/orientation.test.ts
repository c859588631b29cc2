import { getOrientationAsync, Orientation } from 'expo-screen-orientation';
import { Accelerometer } from 'expo-sensors';
import { orientation } from '.';

jest.mock('expo-screen-orientation', () => ({
  ...jest.requireActual('expo-screen-orientation'),
  getOrientationAsync: jest.fn(),
}));

it('reads the device orientation, or UNKNOWN when the native call fails', async () => {
  jest.mocked(getOrientationAsync).mockResolvedValueOnce(Orientation.LANDSCAPE_LEFT);
  expect(await orientation.read()).toBe('LANDSCAPE-RIGHT');
  jest.mocked(getOrientationAsync).mockRejectedValueOnce(new Error('No activity'));
  expect(await orientation.read()).toBe('UNKNOWN');
});

it('reports each turn of the device once, from the accelerometer', () => {
  const listener = jest.fn();
  orientation.addListener(listener);
  const [measure] = jest.mocked(Accelerometer.addListener).mock.lastCall ?? [];
  for (const x of [0, 1, 0.95]) measure?.({ x, y: 1 - x, z: 0, timestamp: 0 });
  expect(listener.mock.calls).toEqual([['PORTRAIT'], ['LANDSCAPE-LEFT']]);
});
