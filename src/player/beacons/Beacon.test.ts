import { Beacon } from './Beacon';
import { BeaconType, EBeaconContext } from './vocabulary';

const post = jest.fn();
const onError = jest.fn();
const response = (heartbeatInterval?: number, ok = true) => ({
  response: { ok },
  parsedData: { heartbeatInterval },
});
const open = (video: Partial<Beacon['video']> = {}) => {
  const beacon = new Beacon({ http: { post }, url: 'beacons', onError });
  beacon.video = { id: 7, type: BeaconType.VOD, ...video };
  return beacon;
};
const settle = () => jest.advanceTimersByTimeAsync(0);
const sent = () => post.mock.calls.map(([, [record]]) => record);

beforeEach(() => {
  jest.useFakeTimers({ now: 1_000_000 });
  post.mockReset().mockResolvedValue(response());
  onError.mockReset();
});
afterEach(() => jest.useRealTimers());

test('sends whole seconds and the collections, in order', () => {
  const beacon = open({ seasonId: 7, playlistId: 'p1', watchlistId: 0 });
  beacon.progress = 12.7;
  expect(post).toHaveBeenCalledWith('beacons', [
    {
      video: 7,
      cid: expect.stringMatching(/^\S+-\S+$/),
      startedAt: 1_000_000,
      action: 2,
      ctx: EBeaconContext.STANDARD,
      progress: 12,
      watchContext: [
        { type: 'SEASON', id: '7' },
        { type: 'PLAYLIST', id: 'p1' },
      ],
    },
  ]);
});

test('omits progress for a live event, and does not send a negative position', async () => {
  const live = open({ type: BeaconType.LIVE });
  live.progress = 12;
  expect(sent()).toEqual([expect.objectContaining({ action: 3, progress: undefined })]);
  const early = open();
  early.progress = -1;
  expect(sent()).toHaveLength(1);
  early.progress = 1;
  expect(sent()).toHaveLength(2);
  expect(onError).not.toHaveBeenCalled();
});

test.each([
  [3, 5000],
  [4, 4000],
  [10, 10_000],
  [undefined, 5000],
])('a response with an interval of %s seconds sets %s ms', async (seconds, interval) => {
  post.mockResolvedValue(response(seconds));
  const beacon = open();
  beacon.progress = 0;
  await settle();
  jest.advanceTimersByTime(interval - 1);
  beacon.progress = 1;
  expect(sent()).toHaveLength(1);
  jest.advanceTimersByTime(1);
  beacon.progress = 2;
  expect(sent()).toHaveLength(2);
});

test('goes on after the clock was set back', async () => {
  const beacon = open();
  beacon.progress = 0;
  await settle();
  jest.setSystemTime(Date.now() - 600_000);
  beacon.progress = 1;
  expect(sent()).toHaveLength(2);
});

test('sends the final beacon immediately, and none after it', async () => {
  const beacon = open();
  beacon.progress = 1;
  beacon.stop(true);
  await settle();
  jest.advanceTimersByTime(5000);
  beacon.progress = 9;
  expect(sent()).toEqual([
    expect.not.objectContaining({ nature: 'last' }),
    expect.objectContaining({ nature: 'last', progress: 1 }),
  ]);
  beacon.start();
  beacon.progress = 9;
  expect(sent()).toHaveLength(3);
});

test('reports a failure and waits the interval before the next beacon', async () => {
  const failure = { status: 409 };
  post.mockRejectedValueOnce(failure).mockResolvedValueOnce(undefined);
  const beacon = open();
  beacon.progress = 1;
  await settle();
  expect(onError).toHaveBeenLastCalledWith(failure);
  beacon.progress = 2;
  expect(sent()).toHaveLength(1);
  jest.advanceTimersByTime(5000);
  beacon.progress = 3;
  await settle();
  expect(onError).toHaveBeenLastCalledWith({ status: 401 });
});

test('reports a new video immediately, in the same watch session', async () => {
  const beacon = open();
  beacon.context = EBeaconContext.HERO_PREVIEW;
  beacon.progress = 1;
  await settle();
  beacon.video = { id: 8, type: BeaconType.VOD_PREMIERE };
  beacon.progress = 0;
  const [first, second] = sent();
  expect(second).toMatchObject({ video: 8, cid: first.cid, action: 18, ctx: 0 });
});

test('an error handler that fails is called once, and never makes the beacon reject', async () => {
  onError.mockImplementation(() => {
    throw new Error('broken handler');
  });
  post.mockResolvedValue(undefined);
  await expect(open().sendImmediate()).resolves.toBeUndefined();
  expect(onError).toHaveBeenCalledTimes(1);
});
