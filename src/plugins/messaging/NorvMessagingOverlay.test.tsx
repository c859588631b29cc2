import { act, screen } from '@testing-library/react-native';
import { flushPromises } from '#/testing/flushPromises';
import { setupTestApp } from '#/testing/setupTestApp';
import { subscribeToChannel } from '../subscribeToChannel';
import { NorvMessagingOverlay } from './NorvMessagingOverlay';

jest.mock('../subscribeToChannel', () => ({
  subscribeToChannel: jest.fn(() => ({ remove() {} })),
}));
jest.mock('#/platform/transport', () => ({
  transport: async () => ({ ok: true, json: async () => mockMatch(5, 40) }),
}));

function mockMatch(revision: number, left: number) {
  const sides = [{ name: 'Ann' }, { name: 'Bea' }];
  return { revision, sides, figures: [{ label: 'Strikes', left, right: 3 }] };
}

it.each([
  ['a newer record', mockMatch(6, 41), 41],
  ['a replayed older record', mockMatch(4, 39), 40],
  ['a record without sides', { revision: 7 }, 40],
])('shows the newest statistics after %s', async (_name, message, strikes) => {
  const config = { apiHost: 'https://a.example', pubnubChannelName: 'm', pubnubSubscribeKey: '' };
  setupTestApp().render(
    <NorvMessagingOverlay passProps={{ config, matchId: 'm1' }} sender="" type="vertical" />,
  );
  await act(flushPromises);
  act(() => jest.mocked(subscribeToChannel).mock.lastCall?.[1](message));
  expect(screen.getByLabelText(`Strikes: Ann ${strikes}, Bea 3`)).toBeTruthy();
});
