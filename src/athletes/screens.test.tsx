import { act, fireEvent, screen } from '@testing-library/react-native';
import { claimRecord } from '#/browse/useOwnRecord';
import { backPress } from '#/platform/backPress';
import type { BackPressChain } from '#/platform/backPress/BackPressChain';
import { navigation } from '#/platform/navigation';
import { Layer } from '#/platform/navigation/view/Layer';
import { setupTestApp } from '#/testing/setupTestApp';
import { AthleteActions, AthleteActionTypes } from './athlete/actions';
import { FighterStats } from './comparison/FighterStats';
import { RowText } from './comparison/RowText';
import { Athletes } from './directory/Athletes';
import { transformFighterStats } from './fighterProfile/transformFighterStats';
import { AthleteProfile } from './profile/AthleteProfile';
import { AthleteVideos } from './profile/AthleteVideos';
import { Bio } from './profile/Bio';
import { Fights } from './profile/Fights';
import { FighterStatKey } from './vocabulary';

jest.mock('#/components/frame/withScreenWrapper', () => ({
  withScreenWrapper: (Screen: unknown) => Screen,
}));

jest.useFakeTimers();

it('fetches a letter chosen during a request once that request ends', () => {
  const { render, store } = setupTestApp();
  const dispatch = jest.spyOn(store, 'dispatch');
  const getQueries = () =>
    dispatch.mock.calls.flatMap(([action]) => {
      const { type, payload } = action as { type: string; payload?: { query: object } };
      return type === AthleteActionTypes.FETCH_REQUEST ? [payload?.query] : [];
    });
  render(<Athletes componentId="a" popupfilter={{ code: 'WOMENS_BW' }} />);
  fireEvent.press(screen.getByText('A-Z'));
  fireEvent.press(screen.getByText('M'));
  expect(getQueries()).toEqual([{ ctt: 'WOMENS_BW', ranking: true, rpp: 20, lastSeen: 0 }]);

  act(
    () =>
      void store.dispatch(
        AthleteActions.fetchSuccess({ fighters: [{ fighterID: 1, lastName: 'Old' }] }),
      ),
  );
  expect(getQueries()[1]).toEqual({
    lastNameStartLetter: 'M',
    ranking: false,
    rpp: 20,
    lastSeen: 0,
  });
  expect(screen.queryByText('Old')).toBeNull();
});

it('refreshes the list once the next page has arrived', () => {
  const { render, store } = setupTestApp();
  const page = (fighterID: number) => ({
    fighters: [{ fighterID }],
    pagingResponse: { lastSeen: fighterID, moreDataAvailable: true },
  });
  render(<Athletes componentId="a" />);
  act(() => void store.dispatch(AthleteActions.fetchSuccess(page(1))));
  const getList = () => screen.getByTestId('SCROLLABLE_LIST').props;
  act(() => getList()['onEndReached']());
  act(() => getList()['refreshControl'].props.onRefresh());
  act(() => void store.dispatch(AthleteActions.fetchNextPageSuccess(page(2))));
  expect(store.getState().athlete.isFetching).toBe(true);
  expect(getList()['refreshControl'].props.refreshing).toBe(false);
});

it('pages on after a profile has failed to load', () => {
  const { render, store } = setupTestApp();
  const paging = { lastSeen: 1, moreDataAvailable: true };
  render(<Athletes componentId="a" />);
  act(() => {
    store.dispatch(
      AthleteActions.fetchSuccess({ fighters: [{ fighterID: 1 }], pagingResponse: paging }),
    );
    store.dispatch(AthleteActions.fetchByIdRequest({ id: 1 }));
    store.dispatch(AthleteActions.fetchByIdFailure());
  });
  expect(screen.queryByText('Retry')).toBeNull();
  act(() => screen.getByTestId('SCROLLABLE_LIST').props['onEndReached']());
  expect(store.getState().athlete.isFetchingNext).toBe(true);
});

it('requests the next page if the end was reached during a refresh', () => {
  const { render, store } = setupTestApp();
  const page = { fighters: [{ fighterID: 1 }], pagingResponse: { moreDataAvailable: true } };
  render(<Athletes componentId="a" />);
  act(() => void store.dispatch(AthleteActions.fetchSuccess(page)));
  const getList = () => screen.getByTestId('SCROLLABLE_LIST').props;
  act(() => getList()['refreshControl'].props.onRefresh());
  act(() => getList()['onEndReached']());
  expect(store.getState().athlete.isFetchingNext).toBe(false);
  act(() => void store.dispatch(AthleteActions.fetchSuccess(page)));
  expect(store.getState().athlete.isFetchingNext).toBe(true);
});

it('offers Retry instead of the previous athlete when a profile fails to load', () => {
  const { render, store } = setupTestApp();
  store.dispatch(AthleteActions.fetchByIdSuccess({ fighterID: 1, lastName: 'Previous' }));
  render(<AthleteProfile componentId="a" id="2" />);
  act(() => void store.dispatch(AthleteActions.fetchByIdFailure()));
  expect(screen.queryByText('Previous')).toBeNull();

  fireEvent.press(screen.getByText('Retry'));
  act(
    () => void store.dispatch(AthleteActions.fetchByIdSuccess({ fighterID: 2, lastName: 'Next' })),
  );
  expect(screen.getByText('Next')).toBeTruthy();
  expect(screen.queryByText(/undefined|NaN|__##/)).toBeNull();
});

it('offers Retry in place of the video row when only the videos fail to load', () => {
  const { render, store } = setupTestApp();
  const succeed = () =>
    store.dispatch(AthleteActions.fetchByIdSuccess({ fighterID: 1, lastName: 'Vale' }));
  render(<AthleteProfile componentId="a" id="1" />);
  act(() => void succeed());

  fireEvent.press(screen.getByText('Retry'));
  expect(store.getState().athlete.isFetchingAthlete).toBe(true);
  expect(screen.getByText('Vale')).toBeTruthy();
  act(() => {
    succeed();
    store.dispatch(
      AthleteActions.fetchVideosSuccess({
        contentItems: [],
        paging: { lastSeen: null, moreDataAvailable: false },
      }),
    );
  });
  expect(screen.queryByText('Retry')).toBeNull();
});

it('offers Retry when the next page of videos fails to load', () => {
  const { render, store } = setupTestApp();
  const request = AthleteActions.fetchNextVideosRequest({ id: '7001', lastSeen: 'a' });
  store.dispatch(AthleteActions.fetchByIdSuccess({ fighterID: 1, externalSource: { id: '7001' } }));
  store.dispatch(
    AthleteActions.fetchVideosSuccess({
      contentItems: [{ id: 1, type: 'VOD', title: 'Highlights' }],
      paging: { lastSeen: 'a', moreDataAvailable: true },
    }),
  );
  store.dispatch(AthleteActions.fetchByIdFailure());
  const dispatch = jest.spyOn(store, 'dispatch');
  render(<AthleteVideos componentId="a" />);
  fireEvent.press(screen.getByText('Retry'));
  expect(dispatch).toHaveBeenCalledWith(request);
  expect(screen.queryByText('Retry')).toBeNull();
});

it("keeps all loaded pages of videos when another tab's athlete has replaced them", () => {
  const bind = jest.spyOn(navigation, 'bindComponent');
  const { render, store } = setupTestApp();
  const page = (id: number) => ({
    contentItems: [{ id, type: 'VOD', title: `Video ${id}` }],
    paging: { lastSeen: String(id), moreDataAvailable: true },
  });
  claimRecord('athlete', '1');
  store.dispatch(AthleteActions.fetchByIdSuccess({ fighterID: 1 }));
  store.dispatch(AthleteActions.fetchVideosSuccess(page(1)));
  render(<AthleteVideos componentId="a" id={1} />);
  act(() => void store.dispatch(AthleteActions.fetchNextVideosSuccess(page(2))));

  act(() => {
    claimRecord('athlete', '2');
    store.dispatch(AthleteActions.fetchByIdSuccess({ fighterID: 2 }));
  });
  act(() => bind.mock.lastCall?.[1].componentDidAppear?.({} as never));
  act(() => void store.dispatch(AthleteActions.fetchNextVideosSuccess(page(3))));
  expect(screen.getAllByText(/^Video/)).toHaveLength(3);
});

it('keeps the number of a win streak whose translation has no place for it', () => {
  setupTestApp();
  const { headerData } = transformFighterStats({ records: { winsStreak: 3 } });
  expect(headerData.streak).toBe('3-Fight Win Streak');
});

it.each([
  ['imperial', '155 lbs'],
  ['metric', '70 kg'],
])('shows %s units', (preferredMeasurementUnit, weight) => {
  const { render, store } = setupTestApp();
  const state = store.getState();
  const account = { userPreferences: { data: { preferredMeasurementUnit } } };
  jest.spyOn(store, 'getState').mockReturnValue({ ...state, account } as typeof state);
  render(<Bio athlete={{ weight: '155 lbs', weightMetric: '70 kg' }} />);
  expect(screen.getByText(weight)).toBeTruthy();
});

it.each([
  ['WIN', /won by Ann\.$/],
  ['LOSS', /won by Bea\.$/],
  ['DRAW', 'Ann, Bea, 5th Mar, 2022, Draw, DQ'],
])('announces a past fight with the outcome %s', (outcome, label) => {
  const fight = { date: '2022-03-05', outcome, winMethod: 'DQ', opponent: { firstName: 'Bea' } };
  setupTestApp().render(<Fights fights={[fight]} firstName="Ann" />);
  expect(screen.getByLabelText(label)).toBeTruthy();
});

it('shows a past fight whose date is unreadable', () => {
  const fight = { date: 1_646_438_400_000 as unknown as string, opponent: { firstName: 'Bea' } };
  setupTestApp().render(<Fights fights={[fight]} firstName="Ann" />);
  expect(screen.getByText('Bea')).toBeTruthy();
});

it('reads both figures of a comparison together with their caption', () => {
  setupTestApp().render(<RowText categoryLabel={FighterStatKey.AGE} text1={35} text2={27} />);
  expect(screen.getByRole('img', { name: 'Age: 35, 27' })).toBeTruthy();
});

it('closes a comparison inside the player on a back press, unless the panel is hidden', () => {
  const close = jest.fn();
  const renderIn = (isVisible: boolean) =>
    setupTestApp().render(
      <Layer isActive={isVisible} isVisible={isVisible}>
        <FighterStats displayInline id1={1} id2={2} onClose={close} />
      </Layer>,
    );
  const press = () => act(() => (backPress as BackPressChain).press());
  renderIn(false);
  press();
  act(() => void jest.runAllTimers());
  expect(close).not.toHaveBeenCalled();
  screen.unmount();

  renderIn(true);
  press();
  act(() => void jest.runAllTimers());
  expect(close).toHaveBeenCalledTimes(1);
});
