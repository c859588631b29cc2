import { act } from '@testing-library/react-native';
import type { ComponentProps, ReactElement } from 'react';
import { AnalyticsManager } from '#/analytics/AnalyticsManager';
import { ConnectionStateActions } from '#/base/state/connection/actions';
import { ContentActions } from '#/content/actions';
import { SeasonActions } from '#/flows/season/actions';
import type { Season as SeasonRecord } from '#/flows/season/types';
import { SeriesActions } from '#/flows/series/actions';
import { NavigationState } from '#/navigation/NavigationState';
import { showActionSheet } from '#/navigation/overlays';
import { setupTestApp } from '#/testing/setupTestApp';
import type { VideoCollection } from '../rows/VideoCollection';
import { Playlist } from './Playlist';
import { Season } from './Season';

type Collection = ComponentProps<typeof VideoCollection>;
const mockCollection = jest.fn((_collection: Collection) => null);
jest.mock('../rows/VideoCollection', () => ({
  VideoCollection: (collection: Collection) => mockCollection(collection),
}));
jest.mock('#/navigation/overlays', () => ({ showActionSheet: jest.fn() }));
const track = jest.spyOn(AnalyticsManager, 'track').mockReturnValue();

const getShown = () => mockCollection.mock.calls.at(-1)?.[0] as Collection;

function open(element: ReactElement) {
  const app = setupTestApp();
  const dispatch = jest.spyOn(app.store, 'dispatch');
  const view = app.render(element);
  /** Returns the request action types dispatched since the last call. */
  const takeRequests = () => {
    const actions = dispatch.mock.calls.map(([action]) => (action as { type?: string }).type);
    dispatch.mockClear();
    return actions.filter(type => type?.endsWith('REQUEST'));
  };
  const receive = (action: Parameters<typeof app.store.dispatch>[0]) => {
    act(() => void app.store.dispatch(action));
  };
  return { receive, takeRequests, unmount: view.unmount };
}

beforeEach(() => jest.clearAllMocks());

describe('a playlist', () => {
  const response = (moreDataAvailable: boolean) =>
    ContentActions.fetchContentSuccess({
      section: 'playlist',
      buckets: [
        {
          bucketId: 'PLAYLIST.5',
          type: 'VOD_PLAYLIST',
          id: 5,
          name: 'Best of',
          contentList: [{ id: 1, type: 'VOD' }],
          paging: { lastSeen: 1, moreDataAvailable },
        },
      ],
    } as never);

  test('is requested on mount and on reconnect, and paginates at the end', () => {
    const playlist = open(<Playlist componentId="p" playlistInfo={{ id: 5 }} sessionId={9} />);
    expect(playlist.takeRequests()).toEqual(['[Content] FETCH_REQUEST']);
    expect(getShown()).toMatchObject({ isFetching: true, content: undefined });
    getShown().onEndReached?.();
    expect(playlist.takeRequests()).toEqual([]);

    playlist.receive(response(true));
    expect(getShown()).toMatchObject({
      title: 'Best of',
      isFetching: false,
      content: [{ id: 1 }],
      relatedVideoPayload: { type: 'PLAYLIST', id: '5' },
    });
    act(() => getShown().onEndReached?.());
    expect(playlist.takeRequests()).toEqual(['[Content] FETCH_NEXT_PAGE_REQUEST']);
    expect(track).toHaveBeenCalledTimes(1);

    playlist.receive(response(false));
    getShown().onEndReached?.();
    expect(playlist.takeRequests()).toEqual([]);

    for (const isOffline of [true, false]) {
      playlist.receive(
        ConnectionStateActions.updateNetwork({
          type: 'wifi',
          isConnected: !isOffline,
          isInternetReachable: true,
        }),
      );
    }
    expect(playlist.takeRequests()).toEqual(['[Content] FETCH_REQUEST']);
    expect(getShown().isFetching).toBe(false);
  });

  test('releases its session id on unmount', () => {
    const remove = jest.spyOn(NavigationState, 'removeSessionId');
    open(<Playlist componentId="p" playlistInfo={{ id: 5 }} sessionId={9} />).unmount();
    expect(remove).toHaveBeenCalledWith(9);
  });
});

describe('a season', () => {
  const makeSeason = (id: number, fields: Partial<SeasonRecord> = {}): SeasonRecord => ({
    id,
    title: `Season ${id}`,
    seasonNumber: id,
    episodeCount: 1,
    episodes: [{ id: 10 * id, type: 'VOD' }],
    series: { seriesId: 7 },
    ...fields,
  });
  const series = (...ids: number[]) =>
    SeriesActions.fetchSuccess({
      id: 7,
      title: 'The long way',
      seasons: ids.map(id => ({ id, seasonNumber: id, title: `Season ${id}`, episodeCount: 1 })),
    });

  test('requests its series once and lets the user switch seasons', () => {
    const contentContext = [{ type: 'SEASON', id: '1' } as const];
    const season = open(<Season componentId="s" contentContext={contentContext} seasonId={1} />);
    expect(season.takeRequests()).toEqual(['[Season] FETCH_REQUEST']);
    season.receive(SeasonActions.fetchSuccess(makeSeason(1)));
    expect(season.takeRequests()).toEqual(['[Series] FETCH_REQUEST']);
    expect(getShown().isFetching).toBe(true);

    season.receive(series(1, 2));
    expect(getShown()).toMatchObject({
      title: 'The long way',
      isFetching: false,
      seasonId: 1,
      cta: { ctaText: 'Play', link: { event: { id: 10, seasonId: 1, type: 'VOD' } } },
    });
    const picker = getShown().HeaderComponent as ReactElement<{ onPress: () => void }>;
    picker.props.onPress();
    const [, sheet] = jest.mocked(showActionSheet).mock.calls[0] as [unknown, SheetOptions];
    expect(sheet).toMatchObject({ seriesId: 7, value: '1' });

    act(() => sheet.onChange({ value: '1' }));
    expect(season.takeRequests()).toEqual([]);
    act(() => sheet.onChange({ value: '2' }));
    expect(season.takeRequests()).toEqual(['[Season] FETCH_REQUEST']);
    season.receive(SeasonActions.fetchSuccess(makeSeason(2, { episodes: [] })));
    expect(season.takeRequests()).toEqual([]);
    expect(getShown()).toMatchObject({ seasonId: 2, cta: undefined, content: [] });
    expect(getShown().contentContext).toEqual([{ type: 'SEASON', id: '2' }]);
  });

  test('requests a known series together with the season', () => {
    const season = open(<Season componentId="s" seasonId={1} seriesId={7} />);
    expect(season.takeRequests()).toEqual(['[Season] FETCH_REQUEST', '[Series] FETCH_REQUEST']);
    season.receive(series(1, 2));
    season.receive(SeasonActions.fetchSuccess(makeSeason(1)));
    expect(season.takeRequests()).toEqual([]);
    expect(getShown()).toMatchObject({ title: 'The long way', isFetching: false });
  });

  test.each([
    ['of a series with one season', 1, [1]],
    ['without a number', 0, [1, 2]],
  ])('%s shows no season picker', (_case, seasonNumber, ids) => {
    const season = open(<Season componentId="s" seasonId={1} />);
    season.receive(SeasonActions.fetchSuccess(makeSeason(1, { seasonNumber })));
    season.receive(series(...ids));
    expect(getShown().HeaderComponent).toBeNull();
  });

  test('shows an age rating that is a number', () => {
    const season = open(<Season componentId="s" seasonId={1} />);
    const contentRating = { rating: 16 } as never;
    season.receive(SeasonActions.fetchSuccess(makeSeason(1, { contentRating })));
    expect(getShown().tags).toEqual(['16']);
  });

  test('can be retried after a failed load', () => {
    const season = open(<Season componentId="s" seasonId={1} />);
    season.receive(SeasonActions.fetchFailure());
    season.takeRequests();
    act(() => getShown().noResults?.action?.());
    expect(season.takeRequests()).toEqual(['[Season] FETCH_REQUEST']);
  });
});

interface SheetOptions {
  onChange(option: { value: string }): void;
}
