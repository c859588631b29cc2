import { getOrientationAsync, Orientation } from 'expo-screen-orientation';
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
