import { setupTestStore } from '#/testing/setupTestStore';
import { LiveStatActions } from './actions';
import { liveStatReducer } from './reducer';
import { liveStatSagas } from './sagas';
import { compareFigures } from './screens/compareFigures';
import { LiveStatSelectors } from './selectors';

function setup(parsedData: object) {
  const test = setupTestStore({ liveStat: liveStatReducer }, liveStatSagas);
  test.get.mockResolvedValue({ parsedData });
  return test;
}

const fights = [
  {
    fightId: 1,
    card: 'PRELIMS1',
    live: true,
    currentRound: 2,
    red: { fighterId: 5, stats: { takedowns: 1, knockdowns: 1 } },
    blue: {},
  },
  { fightId: 2, card: 'PRELIMS1' },
  { fightId: 3, card: 'constructor' },
];

it('lists the next event, the live ones and the past ones', async () => {
  const test = setup({
    upcomingEvents: [{ eventId: 1 }, { eventId: 2 }, { eventId: 3, live: true }],
    pastEvents: [{ eventId: 4 }, null],
  });
  await test.dispatch(LiveStatActions.fetchEventsRequest());
  expect(
    LiveStatSelectors.getAllEvents(test.getState()).map(({ eventId, past }) => [eventId, past]),
  ).toEqual([
    [1, false],
    [3, false],
    [4, true],
  ]);
});

it('keeps the slots of missing cards, and lists a card in reverse', async () => {
  const test = setup({ eventId: 9, fights });
  await test.dispatch(LiveStatActions.fetchFightRequest({ eventId: 9, fightId: 404 }));
  const state = test.getState();
  expect(state.liveStat.currentStat?.error).toBe(true);
  expect(LiveStatSelectors.getEventFightTypes(state, 9)).toEqual([
    undefined,
    { card: 'PRELIMS1', isLive: true, label: 'prelim' },
  ]);
  expect(LiveStatSelectors.getEventFightsByType(state, 9, 'PRELIMS1')).toEqual([
    fights[1],
    fights[0],
  ]);
  expect(LiveStatSelectors.getEventById(state, 9).featuredFight?.fightId).toBe(1);
  expect(LiveStatSelectors.getEventById(state, 8).featuredFight).toBeUndefined();
});

it("merges an update without the feed's ids, and lets null clear a field", async () => {
  const test = setup({ eventId: 9, fights });
  await test.dispatch(LiveStatActions.fetchFightRequest({ eventId: 9, fightId: 1 }));
  const red = { fighterId: 900, stats: { takedowns: 2 } };
  await test.dispatch(
    LiveStatActions.updateLiveStat({ message: { fightId: 77, currentRound: null, red } }),
  );
  expect(LiveStatSelectors.getLiveStat(test.getState(), 9, 1)).toMatchObject({
    currentRound: null,
    red: { fighterId: 5, stats: { takedowns: 2, knockdowns: 1 } },
    blue: {},
  });
});

it.each([
  [12, 5, -1],
  [0, 1, 1],
  [3, 3, 0],
  [3, undefined, 0],
  ['10:05', '9:59', -1],
  ['', '0:01', 0],
])('compares %p with %p', (left, right, lead) => {
  expect(compareFigures(left, right)).toBe(lead);
});
