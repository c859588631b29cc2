import { act, fireEvent, screen } from '@testing-library/react-native';
import { AnalyticsManager } from '#/analytics/AnalyticsManager';
import { PromoActions } from '#/flows/promo/actions';
import type { PromoLink } from '#/flows/promo/types';
import { navigateToPlaylist } from '#/navigation/collections';
import { NavigationWrapper } from '#/navigation/NavigationWrapper';
import { navigateToVideo } from '#/navigation/navigateToVideo';
import { links } from '#/platform/links';
import { setupTestApp } from '#/testing/setupTestApp';
import { PromoPopup } from './PromoPopup';

jest.mock('#/navigation/collections', () => ({ navigateToPlaylist: jest.fn() }));
jest.mock('#/navigation/navigateToVideo', () => ({ navigateToVideo: jest.fn() }));

const dismiss = jest.spyOn(NavigationWrapper, 'dismissOverlay').mockReturnValue();
const track = jest.spyOn(AnalyticsManager, 'track').mockReturnValue();
const pass = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));
const content = (type: string): PromoLink => ({ contentLink: { contentId: 9, type } });

function open(link: PromoLink = content('VOD')) {
  const { store, render } = setupTestApp();
  const promo = { id: 7, title: 'Fight night', cta: 'Watch', link };
  store.dispatch(PromoActions.fetchPromoFulfilled(promo));
  const dispatched = jest.spyOn(store, 'dispatch');
  render(<PromoPopup componentId="promo" />);
  return { store, dispatched };
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  jest.spyOn(links, 'open').mockResolvedValue();
});
afterEach(() => jest.useRealTimers());

it('sends only one response, whatever the user presses', () => {
  const { dispatched } = open();
  fireEvent.press(screen.getByText('Dismiss'));
  fireEvent.press(screen.getByText('Watch'));
  pass(5000);
  expect(dismiss.mock.calls).toEqual([['promo']]);
  expect(dispatched.mock.calls).toEqual([[PromoActions.sendUserResponse({ id: 7 })]]);
  expect(navigateToVideo).not.toHaveBeenCalled();
  expect(track.mock.calls.map(([event]) => event)).toEqual(['promo.view', 'promo.dismiss']);
});

it.each([
  ['VOD', navigateToVideo, { id: 9, type: 'VOD' }],
  ['LIVE', navigateToVideo, { id: 9, type: 'LIVE' }],
  ['PLAYLIST', navigateToPlaylist, { playlistInfo: { id: 9 } }],
])('opens content of type %s', (type, move, request) => {
  open(content(type));
  fireEvent.press(screen.getByText('Fight night'));
  pass(600);
  expect(move).toHaveBeenCalledWith(expect.stringContaining('BottomTabsStack_'), request);
  expect(track).toHaveBeenLastCalledWith('promo.click', { id: 7 });
});

it.each([
  ['https://shop.example', ['https://shop.example']],
  [' java\nscript:alert(1)', []],
])('passes %j to the OS only if it is safe', async (linkUrl, opened) => {
  jest.mocked(links.open).mockRejectedValue(new Error('Nothing opens it'));
  open({ linkUrl });
  fireEvent.press(screen.getByText('Watch'));
  pass(600);
  await act(async () => {});
  expect(jest.mocked(links.open).mock.calls.flat()).toEqual(opened);
});

it('dismisses itself when its promo is cleared', () => {
  const { store } = open();
  act(() => void store.dispatch(PromoActions.empty()));
  pass(600);
  expect(dismiss).toHaveBeenCalledTimes(1);
});
