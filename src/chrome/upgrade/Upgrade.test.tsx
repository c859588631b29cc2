import { act, fireEvent, screen } from '@testing-library/react-native';
import { backPress } from '#/platform/backPress';
import { links } from '#/platform/links';
import { setupTestApp } from '#/testing/setupTestApp';
import { Upgrade } from './Upgrade';

it('links only to the store, blocks back and lets the user retry', async () => {
  const open = jest.spyOn(links, 'open').mockRejectedValueOnce(new Error('No store here'));
  const listen = jest.spyOn(backPress, 'addListener');
  setupTestApp().render(<Upgrade />);
  expect(listen.mock.lastCall?.[0]()).toBe(true);

  fireEvent.press(screen.getByText('Update Vantor'));
  await act(async () => {});
  open.mockResolvedValue();
  fireEvent.press(screen.getByText('An error occured. Please try again.'));
  const page = 'https://play.google.com/store/apps/details?id=com.qor.vantor';
  expect(open.mock.calls).toEqual([[page], [page]]);
});
