import { setupTestStore } from '#/testing/setupTestStore';
import { FighterProfileActions } from '../fighterProfile/actions';
import { getFighterStat } from '../fighterProfile/getFighterStat';
import { fighterProfileReducers } from '../fighterProfile/reducer';
import { fighterProfileSagas } from '../fighterProfile/sagas';
import { FighterProfileSelectors } from '../fighterProfile/selectors';
import { createAthleteHeightAccessibilityString } from '../format';
import { AthleteActions } from './actions';
import { athleteReducer } from './reducer';
import { athleteSagas } from './sagas';
import { AthleteSelectors } from './selectors';
import { AthleteTransformers } from './transformers';

const BASE = 'https://service.example/api/v4/external-table/mma';

/** Responds with the given bodies in turn; an Error is a failed request. */
function setup(...bodies: unknown[]) {
  const test = setupTestStore({ athlete: athleteReducer, fighterProfile: fighterProfileReducers }, [
    ...athleteSagas,
    ...fighterProfileSagas,
  ]);
  test.get.mockImplementation(async () => {
    const parsedData = await bodies.shift();
    if (parsedData instanceof Error) throw parsedData;
    return { parsedData };
  });
  return test;
}

describe('athletes', () => {
  it('appends a page without repeating athletes, and drops malformed entries and fields', async () => {
    const query = { ranking: true, rpp: 20, lastSeen: 0 };
    const test = setup(
      { fighters: [{ fighterID: 1 }, null, {}], pagingResponse: { moreDataAvailable: true } },
      {
        fighters: [
          { fighterID: 2, firstName: {}, wins: [] },
          { fighterID: 1, rank: 'C' },
        ],
      },
    );
    await test.dispatch(AthleteActions.fetchRequest(query));
    await test.dispatch(AthleteActions.fetchNextPageRequest(query));
    expect(AthleteSelectors.getData(test.getState())).toEqual([
      { fighterID: 1, rank: 'C' },
      { fighterID: 2 },
    ]);
    expect(test.getState().athlete.canFetchMore).toBeFalsy();
  });

  it('fetches a list again page by page, up to its former length', async () => {
    const page = (fighterID: number) => ({
      fighters: [{ fighterID }],
      pagingResponse: { lastSeen: fighterID, moreDataAvailable: true },
    });
    const test = setup(page(1), page(2), page(3));
    await test.dispatch(AthleteActions.fetchRequest({ ranking: true, rpp: 20, lastSeen: 0 }, 40));
    expect(test.get.mock.calls.map(([, { queryParams }]) => queryParams)).toMatchObject([
      { rpp: 20, lastSeen: 0 },
      { rpp: 20, lastSeen: 1 },
    ]);
    expect(test.getState().athlete).toMatchObject({ ids: [1, 2], lastSeen: 2, canFetchMore: true });
  });

  it('encodes an id from a link, and keeps the profile when its videos fail', async () => {
    const test = setup({ fighterID: 1, externalSource: { id: '70' } }, new Error('500'));
    await test.dispatch(AthleteActions.fetchByIdRequest({ id: '../x?y' }));
    expect(test.get.mock.calls[0][0]).toBe(`${BASE}/fighter/profiles/..%2Fx%3Fy`);
    expect(test.get.mock.calls[1][1].queryParams.tag).toBe('fm70');
    expect(test.getState().athlete).toMatchObject({
      error: false,
      isFetching: false,
      selectedAthlete: { fighterID: 1 },
    });
  });

  it("drops a page of videos that arrives after another athlete's profile", async () => {
    let respond = (_page: object) => {};
    const test = setup(
      new Promise(resolve => {
        respond = resolve;
      }),
      { fighterID: 2 },
      { contentItems: [{ id: 20 }] },
    );
    await test.dispatch(AthleteActions.fetchNextVideosRequest({ id: '70', lastSeen: 'a' }));
    await test.dispatch(AthleteActions.fetchByIdRequest({ id: 2 }));
    respond({ contentItems: [{ id: 10 }] });
    await test.dispatch({ type: 'flush' });
    expect(test.getState().athlete).toMatchObject({
      isFetchingNextVideos: false,
      selectedAthlete: { videos: { contentItems: [{ id: 20 }] } },
    });
  });

  it('drops a profile that arrives after another screen has put its athlete back', async () => {
    let respond = (_profile: object) => {};
    const test = setup(
      new Promise(resolve => {
        respond = resolve;
      }),
    );
    await test.dispatch(AthleteActions.fetchByIdRequest({ id: 2 }));
    await test.dispatch(AthleteActions.restore({ fighterID: 1 }));
    respond({ fighterID: 2 });
    await test.dispatch({ type: 'flush' });
    expect(test.getState().athlete).toMatchObject({
      isFetching: false,
      selectedAthlete: { fighterID: 1 },
    });
  });

  it.each([
    [71, `5' 11"`, '5 feet 11 inches'],
    [70.5, `5' 11"`, '5 feet 11 inches'],
    [71.6, `6' 0"`, '6 feet'],
    [61, `5' 1"`, '5 feet 1 inch'],
  ])('formats a height of %d inches', (height, text, spoken) => {
    const athlete = AthleteTransformers.normalizeSingleData({ height });
    expect(athlete).toMatchObject({ height: text, weight: '' });
    expect(createAthleteHeightAccessibilityString(athlete.ttsHeightMeasurement, true)).toBe(spoken);
  });
});

describe('the comparison', () => {
  const request = { fighterId1: '1&id=3', fighterId2: '2', withExternalIds: true };

  it('finds fighters by either kind of id, and tells zero from missing', async () => {
    const test = setup([
      { fighterID: 9, externalSource: { id: '2' }, records: { winsByKo: 0, winsStreak: 3 } },
    ]);
    await test.dispatch(FighterProfileActions.fetch(request));
    expect(test.get.mock.calls[0][0]).toBe(`${BASE}/fighter/profiles/external?id=1%26id%3D3&id=2`);
    const { data } = FighterProfileSelectors.getData(test.getState());
    expect([
      getFighterStat(data, '2', 'stats', 'winsByKo', true),
      getFighterStat(data, '9', 'headerData', 'streak'),
      getFighterStat(data, '9', 'data', 'weight'),
      getFighterStat(data, '9', 'stats', 'winsByKo', true),
    ]).toEqual([0, '3-Fight Win Streak', '-', '-']);
  });

  it('reports a failure, and sends no request for a bout without fighters', async () => {
    const test = setup(new Error('500'));
    await test.dispatch(FighterProfileActions.fetch(request));
    expect(test.getState().fighterProfile.error).toBe(true);
    await test.dispatch(FighterProfileActions.fetch({}));
    expect(test.getState().fighterProfile).toEqual({ error: false, isFetching: false });
    expect(test.get).toHaveBeenCalledTimes(1);
  });
});
