import { getOrientationAsync, Orientation } from 'expo-screen-orientation';
import { orientation } from '.';

jest.mock('expo-screen-orientation', () => ({
  ...jest.requireActual('expo-screen-orientation'),
  getOrientationAsync: jest.fn(),
}));

it('names the side to which the device is turned, and nothing where the system fails', async () => {
  jest.mocked(getOrientationAsync).mockResolvedValueOnce(Orientation.LANDSCAPE_LEFT);
  expect(await orientation.read()).toBe('LANDSCAPE-RIGHT');
  jest.mocked(getOrientationAsync).mockRejectedValueOnce(new Error('No activity'));
  expect(await orientation.read()).toBe('UNKNOWN');
});
