import 'react-native-gesture-handler/jestSetup';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { AnalyticsManager } from '#/analytics/AnalyticsManager';
import type { VideoParams } from '#/components/access/types';
import * as calendar from '#/components/calendar/addToCalendar';
import { ContentActions } from '#/content/actions';
import type { ContentItem } from '#/content/types';
import * as navigation from '#/navigation/navigateToVideo';
import { DependencyManager } from '#/realm/DependencyManager';
import { setupTestApp } from '#/testing/setupTestApp';
import { LiveActionSheet } from './LiveActionSheet';

const HOUR = 3_600_000;
const now = Date.UTC(2026, 4, 2, 20);
const programme = (from: number, to: number) => ({
  id: 9,
  episode: 'Main card',
  startDate: now + from * HOUR,
  endDate: now + to * HOUR,
  duration: (to - from) * HOUR,
});
const event = (currentProgramme: object | undefined, live?: boolean) => ({
  id: 6,
  type: 'LIVE',
  live,
  programmingInfo: { currentProgramme },
});

function open(record: object, params: Partial<VideoParams> = {}, status = 'SKIP_TO_LIVE') {
  const app = setupTestApp();
  app.store.dispatch(ContentActions.fetchContentByIdSuccess(record as ContentItem));
  Object.assign(DependencyManager.getRealmData()?.settings ?? {}, {
    currentProgramPlaybackStatus: status,
  });
  const { id, type } = record as ContentItem;
  const dismiss = jest.fn((_after?: () => void) => undefined);
  const sheet = { componentId: 'sheet', dismiss, focusTargetRef: null };
  app.render(<LiveActionSheet {...sheet} videoParams={{ id, type, ...params }} />);
  return { dismiss };
}

const LIVE = 'Watch From Live';
const START = 'Watch From Start';
const getButtons = () =>
  ['Add to Calendar', LIVE, START].filter(text => screen.queryByText(text) !== null);

const play = jest.spyOn(navigation, 'navigateToVideo').mockReturnValue();
const track = jest.spyOn(AnalyticsManager, 'track').mockReturnValue();
beforeEach(() => {
  jest.useFakeTimers({ now });
  play.mockClear();
});

it.each([
  ['is on', event(programme(-1, 1)), [LIVE, START]],
  ['runs on past its end', event(programme(-2, -1), true), [LIVE, START]],
  ['is over', event(programme(-2, -1)), [START]],
  ['is to come', event(programme(1, 2)), ['Add to Calendar']],
  ['is not known', event(undefined), []],
])('shows the right buttons for a programme that %s', (_name, record, buttons) => {
  open(record);
  expect(getButtons()).toEqual(buttons);
});

const premiere = {
  id: 5,
  type: 'VOD',
  duration: 7200,
  premiereRelease: {
    type: 'PREMIERE',
    state: 'RELEASED',
    scheduledAt: new Date(now - HOUR).toISOString(),
  },
};

it.each([
  ['a live event', event(programme(-1, 1)), START, now - HOUR],
  ['a live event', event(programme(-1, 1)), LIVE, now + 200],
  ['a premiere', premiere, START, 1],
  ['a premiere', premiere, LIVE, 3600.2],
])(
  'passes the start position for %s after the sheet has closed: %s',
  (_name, record, button, position) => {
    const { dismiss } = open(record);
    fireEvent.press(screen.getByText(button));
    expect(play).not.toHaveBeenCalled();
    jest.setSystemTime(now + 200);
    act(() => dismiss.mock.lastCall?.[0]?.());
    expect(play).toHaveBeenCalledWith(
      'sheet',
      expect.objectContaining({ id: record.id, resumePosition: position }),
    );
    expect(track).toHaveBeenCalledWith(
      button === LIVE ? 'play.from.live.button' : 'play.from.beginning.button',
    );
  },
);

it.each([
  [{ channelName: 'Vantor One' }, 'Vantor One: Main card'],
  [{}, 'Main card'],
  [{ currentProgramme: { ...programme(1, 2), episode: undefined } }, 'Fight night'],
])(
  'builds the calendar title of an upcoming programme from the available names: %j',
  (programmingInfo, title) => {
    const add = jest.spyOn(calendar, 'addToCalendar').mockResolvedValue();
    const record = event(programme(1, 2));
    Object.assign(record.programmingInfo, programmingInfo);
    open({ ...record, title: 'Fight night' });
    fireEvent.press(screen.getByText('Add to Calendar'));
    expect(add).toHaveBeenCalledWith(expect.objectContaining({ title }));
  },
);

it('shows a message when the channel no longer has the programme', () => {
  const channel = { id: 3, type: 'EPG', categoryId: 1, channelId: 3, programmes: [] };
  open(channel, { programmeId: 9, relatedVideoPayload: { type: 'EPG', id: '1.3' } });
  expect(screen.getByText('Offline')).toBeTruthy();
});
