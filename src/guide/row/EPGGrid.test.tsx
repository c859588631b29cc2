import { act, fireEvent, screen } from '@testing-library/react-native';
import { type ComponentProps, useState } from 'react';
import { AccessibilityInfo } from 'react-native';
import { setupTestApp } from '#/testing/setupTestApp';
import { EPGGrid } from './EPGGrid';

const HOUR = 3_600_000;
const start = new Date(2030, 4, 1, 22).getTime();
const channel = (channelId: number) => ({
  type: 'EPG',
  id: `1.${channelId}`,
  channelId,
  name: `Channel ${channelId}`,
  accessLevel: 'GRANTED',
  programmes: Array.from({ length: 12 }, (_, index) => ({
    id: index,
    episode: `Show ${index}`,
    startDate: start + index * HOUR,
    endDate: start + (index + 1) * HOUR,
  })),
});

type Props = Partial<ComponentProps<typeof EPGGrid>>;

function Page(props: Props) {
  const [channels, setChannels] = useState([channel(1)]);
  return (
    <EPGGrid
      bucketType="EPG"
      channels={channels}
      componentId="page"
      fetch={jest.fn()}
      fetchNext={() => setChannels([...channels, channel(2)])}
      isBucketListEPGOnly={false}
      isSectionFetching={false}
      moreDataAvailable
      onChannelLongPress={jest.fn()}
      onChannelPress={jest.fn()}
      onProgrammePress={jest.fn()}
      {...props}
    />
  );
}

function open(props: Props = {}) {
  jest.useFakeTimers({ now: start + HOUR / 2 });
  const fetch = jest.fn();
  setupTestApp().render(<Page fetch={fetch} {...props} />);
  return fetch;
}

/** The timeline starts 12 hours before `start`. */
const scrollTo = (hours: number) =>
  fireEvent.scroll(screen.getByTestId('epgTimeline'), {
    nativeEvent: { contentOffset: { x: (12 + hours) * 240, y: 0 } },
  });
const wait = (time: number) => act(() => void jest.advanceTimersByTime(time));

afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

it('requests history and later programmes once each, and again for new channels', () => {
  const fetch = open();
  expect(fetch).not.toHaveBeenCalled();
  for (const hours of [-1, -2, 7, 0, 8]) scrollTo(hours);
  const days = [start - 12 * HOUR, new Date(2030, 4, 3).getTime()];
  expect(fetch.mock.calls).toEqual([[start - 12 * HOUR, Date.now()], days]);
  fireEvent.press(screen.getByTestId('epgLoadMore'));
  expect(fetch.mock.calls.slice(2)).toEqual([days]);
});

it('mounts only the cells near the view and follows the clock past midnight', () => {
  const fetch = open();
  expect(screen.queryByText('Show 9')).toBeNull();
  wait(HOUR);
  expect(screen.getByTestId('epgProgramme-running')).toHaveTextContent(/Show 1/);
  wait(HOUR);
  expect(screen.getByTestId('EPG_TIME_SELECTOR_TEXT')).toHaveTextContent('Today');
  expect(fetch).toHaveBeenLastCalledWith(expect.any(Number), new Date(2030, 4, 4).getTime());
});

it('spreads the request at midnight over a minute', () => {
  jest.spyOn(Math, 'random').mockReturnValue(0.5);
  const fetch = open();
  wait(1.5 * HOUR + 1000);
  expect(screen.getByTestId('epgProgramme-running')).toHaveTextContent(/Show 2/);
  expect(fetch).not.toHaveBeenCalled();
  wait(30_000);
  expect(fetch).toHaveBeenCalledTimes(1);
});

it('announces another day on phones, but not the one that it opens with', () => {
  const announce = jest.mocked(AccessibilityInfo.announceForAccessibilityWithOptions);
  announce.mockClear();
  open();
  expect(announce).not.toHaveBeenCalled();
  scrollTo(4);
  wait(1000);
  scrollTo(0);
  wait(1000);
  expect(announce.mock.calls.map(([day]) => day)).toEqual(['Thu, 2nd May', 'Today']);
});

it('moves now and next on when a programme ends', () => {
  open({ bucketType: 'EPG_NOW_NEXT', moreDataAvailable: false });
  wait(HOUR);
  expect(screen.getByLabelText('Channel 1 On Now Show 1')).toBeTruthy();
  expect(screen.getByLabelText(/^Channel 1 Next .* Show 2$/)).toBeTruthy();
});
