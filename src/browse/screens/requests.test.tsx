import { act, fireEvent, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { AnalyticsManager } from '#/analytics/AnalyticsManager';
import type { AppAction } from '#/base/store';
import { TestIDs } from '#/base/TestIDs';
import { ContentActions } from '#/content/actions';
import { LiveEventActions } from '#/flows/liveEvent/actions';
import { Schedule } from '#/guide/Schedule';
import { NavigationState } from '#/navigation/NavigationState';
import { setupTestApp } from '#/testing/setupTestApp';
import { History } from './History';
import { Home } from './Home';
import { Live } from './Live';

const track = jest.spyOn(AnalyticsManager, 'track').mockReturnValue();
const reachEnd = () =>
  act(() => screen.UNSAFE_getByProps({ testID: TestIDs.SCROLLABLE_LIST }).props.onEndReached());

function open(screenElement: ReactElement) {
  const app = setupTestApp();
  const dispatch = jest.spyOn(app.store, 'dispatch');
  app.render(screenElement);
  const receive = (action: AppAction) => act(() => void app.store.dispatch(action));
  return { dispatch, receive };
}

const page = {
  displaySectionLinkBuckets: 'SHOW',
  displayEpgBuckets: 'SHOW',
  displayGeoblocked: 'HIDE',
  premiereEventContentDisplay: 'SHOW',
  bucketPerPage: 10,
  resultPerPage: 12,
};

test('home requests its rows, and the next page at the end', () => {
  jest.spyOn(NavigationState, 'componentName', 'get').mockReturnValue('home');
  const { dispatch, receive } = open(<Home componentId="home" tabIndex={0} />);
  expect(dispatch).toHaveBeenCalledWith(
    ContentActions.fetchContentRequest({ section: 'home', sectionProps: page }),
  );
  receive(
    ContentActions.fetchContentSuccess({
      section: 'home',
      buckets: [{ exid: 'a', type: 'VOD_VIDEO', contentList: [{ id: 1, type: 'VOD' }] }],
      paging: { lastSeen: 'a', moreDataAvailable: true },
    } as never),
  );
  reachEnd();
  expect(dispatch).toHaveBeenLastCalledWith(
    ContentActions.fetchContentNextPageRequest({ section: 'home', sectionProps: page }),
  );
  expect(track).toHaveBeenCalledWith('carousel.pagination.next', {
    section: 'home',
    bucketPerPage: 10,
    resultPerPage: 12,
  });
});

test('the schedule shows an empty state when nothing is upcoming', () => {
  const { receive } = open(<Schedule componentId="schedule" />);
  const paging = { lastSeen: null, moreDataAvailable: false };
  receive(
    ContentActions.fetchContentSuccess({ section: 'schedule', buckets: [], paging } as never),
  );
  expect(screen.getByText('No content available')).toBeTruthy();
  expect(screen.getByText('Retry')).toBeTruthy();
});

test('live events are paginated by page number', () => {
  const { dispatch, receive } = open(<Live componentId="live" />);
  expect(dispatch).toHaveBeenCalledWith(LiveEventActions.fetchRequest({ rpp: 12 }));
  receive(
    LiveEventActions.fetchSuccess({
      events: [{ id: 1, type: 'LIVE' }],
      page: 1,
      totalPages: 2,
      totalResults: 13,
    } as never),
  );
  reachEnd();
  expect(dispatch).toHaveBeenLastCalledWith(
    LiveEventActions.fetchNextPageRequest({ p: 2, rpp: 12 }),
  );
});

test.each([
  ['home', Home, ContentActions.fetchContentFailure({ section: 'home' })],
  ['history', History, ContentActions.fetchContentFailure({ section: 'history' })],
  ['live', Live, LiveEventActions.fetchFailure()],
])(
  '%s offers Retry after a failed load, instead of claiming to be empty',
  (id, Screen, failure) => {
    const { dispatch, receive } = open(<Screen componentId={id} />);
    receive(failure);
    expect(screen.getByText('Sorry, something went wrong.')).toBeTruthy();
    dispatch.mockClear();
    fireEvent.press(screen.getByText('Retry'));
    expect(dispatch).toHaveBeenCalledWith(
      expect.objectContaining({ type: expect.stringMatching(/REQUEST$/) }),
    );
    expect(screen.queryByText('Retry')).toBeNull();
  },
);
